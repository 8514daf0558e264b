namespace Quarvel.Corvane.Interface;

/// <summary>Lies over the board of somebody who keeps his placement to himself, and says how many of its ships nobody has seen.</summary>
public sealed class FleetSetupCover : Component
{
    readonly Label textHidden;

    FleetSetupCover(Label textHidden) => this.textHidden = textHidden;

    /// <summary>Who is beaten does not see where the ships of a high rank lay, if he does not want it.</summary>
    public static bool IsHideOpponentGrid => GameSetup.IsAvailable && GameSetup.Instance is
    {
        GameType.IsOnOneDevice: false, ResultData.IsWin: false, OpponentPlayerData: HumanPlayerData { HideFleetSetup: true },
    } && Options.GameOptions.OpponentHasHiddenFleetSetupClearance(Profile.GetRank());

    /// <summary>Stands in the middle of the board's lower edge.</summary>
    public static FleetSetupCover Make(SceneObject board)
    {
        var cover = Kit.Hollow(board, name: "Cover");
        cover.GetOrAdd<LayoutItem>().IsIgnored = true;
        cover.Add(new Row { Padding = new(12, 6, 12, 6), Spacing = 8, Stretches = false, Align = new(0.5f) });
        cover.Add(new SizeFitter { FitsWidth = true });
        cover.Element!.Place(new(0.5f, 0), new(0.5f, 0), new(0.5f, 0), new(0, 8), default);
        Kit.Sign(cover, Icon.Lock, Look.Quiet, 20);
        var text = Kit.Note(cover, text: "", name: "Hidden");
        (text.Wraps, text.Tint) = (false, Look.Text);
        cover.Active = false;
        return cover.Add(new FleetSetupCover(text)).Explained("History/This fleet is kept secret.");
    }

    /// <param name="hidden">How many ships are still unseen; 0 when that is not told.</param>
    public void Init(bool hideGridBelow, int hidden)
    {
        Owner.Active = hideGridBelow;
        textHidden.Owner.Active = hidden > 0;
        textHidden.Text = Texts.Of("Hidden: {count}", ("count", hidden));
    }

    /// <summary>For the opponent's board of the match that has just ended.</summary>
    public void InitAfterMatch() => Init(IsHideOpponentGrid, Player.MyOpponent?.RemainingShips ?? 0);
}
