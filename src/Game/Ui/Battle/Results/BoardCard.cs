namespace Quarvel.Corvane.Interface;

/// <summary>How a board has ended, in small: whose it is, what is left afloat, and a picture of it.</summary>
static class BoardCard
{
    const float TitleHeight = 36;
    const float Edge = 8;

    /// <summary>How much higher a card is than its picture.</summary>
    public const float FrameHeight = TitleHeight + Edge;
    public const float FrameWidth = 16;

    /// <summary>It has no size before <see cref="Fit"/> gives it one.</summary>
    public static void Make(SceneObject parent, Player player, string name, Image picture, Action opened)
    {
        var card = Kit.Tray(parent, 0, 0, "Board");
        var title = Kit.Row(card, "Title");
        title.Element!.Place(new(0, 1), new(1, 1), new(0.5f, 1), new(0, -6), new(-28, 24));
        var afloat = Texts.Of("{count} of {all} afloat", ("count", player.RemainingShips), ("all", player.TotalShips));
        foreach (var label in new[]
        {
            Kit.Caption(title, text: name).Sized(0, share: 1),
            Kit.Note(title, text: afloat, align: TextAlign.Right, name: "Afloat").Sized(112),
        })
            (label.Wraps, label.Overflow) = (false, TextOverflow.Shrink);
        var board = Kit.Picture(card, picture, name: "Picture").Owner;
        board.Element!.Fill(FrameWidth / 2, Edge, FrameWidth / 2, TitleHeight);
        if (!player.IsMe)
            FleetSetupCover.Make(board).InitAfterMatch();
        card.Add(new Button()).Clicked += opened;
    }

    /// <param name="side">Of the picture, which is square.</param>
    public static void Fit(SceneObject card, float side) => card.Sized(side + FrameWidth, side + FrameHeight);
}
