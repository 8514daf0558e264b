namespace Quarvel.Corvane.Interface;

/// <summary>
/// Asks two people at one screen to change seats. It covers everything from its first frame: the next player's ships already stand
/// beneath it.
/// </summary>
public sealed class PlayerTurnPanel : Panel
{
    const float PortraitSize = 150;
    const float ButtonWidth = 420;
    Picture portrait = null!;
    Label textHeadline = null!;
    Label textMain = null!;

    /// <summary>Turn 0 is the placing of the fleet.</summary>
    public void Init(int turn, int playerNumber)
    {
        portrait.Image = Avatar.GetAvatar(HotseatedPlayer.PortraitOf(playerNumber));
        textHeadline.Text = turn == 0 ? Texts.Of("Windows/Setup") : Texts.Of("Turn {turn}", ("turn", turn));
        textMain.Text = Texts.Of((turn == 0, playerNumber) switch
        {
            (true, 1) => "Windows/Player 1 place your ships!",
            (true, _) => "Windows/Player 2 place your ships!",
            (false, 1) => "Windows/It's your turn Player 1",
            _ => "Windows/It's your turn Player 2",
        });
    }

    protected override bool FadesIn => false;
    protected override void OnPopOutCompleted() => LeaveScreen();
    protected override void OnPlayAudioPopIn() { }
    protected override void OnPlayAudioPopOut() { }

    protected override void Build()
    {
        Kit.Backdrop(Owner, isSoonGone: true);
        var middle = Kit.Column(Owner, "Middle", Look.Margin);
        middle.Element!.Place(new(0, 0.5f), new(1, 0.5f), new(0.5f), default, new(-60, 480));
        middle.Get<Column>()!.Align = new(0.5f);
        // From across the table one sees whose turn it is before one can read it.
        portrait = Kit.Picture(middle, null, height: PortraitSize, name: "Portrait");
        textHeadline = Kit.Caption(middle, text: "", align: TextAlign.Center, name: "Headline");
        textHeadline.Style = Look.Caption with { Size = 20 };
        textMain = Kit.Headline(middle, text: "", align: TextAlign.Center, name: "Main");
        (textMain.Style, textMain.IsBalanced) = (Look.Title with { Size = 52 }, true);
        Kit.Text(middle, "Windows/Hand over the seat", align: TextAlign.Center, name: "Note");
        var buttons = Kit.Row(middle, "Buttons", Look.PrimaryHeight);
        buttons.Get<Row>()!.Align = new(0.5f);
        Kit.PrimaryButton(buttons, "Windows/Continue", () => PopOut()).Sized(ButtonWidth, share: 0);
    }
}
