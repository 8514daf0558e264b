namespace Quarvel.Corvane.Interface;

/// <summary>Where the player meets others to play with them. Whoever wants to go there begins the mode (<see cref="ModeStart"/>).</summary>
// Waits for tournaments: their lobby is the second page, and two tabs lead from one to the other.
public sealed class PWFParentPanel : Panel
{
    /// <summary>Whether the player is there now.</summary>
    public static bool IsOpen => CurrentPanel is PWFParentPanel;

    public override string? TrackingId => "PWFParentPanel";

    /// <summary>The menu on each player, for all pages.</summary>
    public UserContextMenu UserMenu { get; private set; } = null!;

    public override void PopIn(Action? callback = null)
    {
        FleetRepresentator.ShowFleet(false);
        MainNavBar.Hide();
        base.PopIn(callback);
    }

    public override void PopOut(Action? callback = null)
    {
        UserMenu.Hide();
        base.PopOut(callback);
    }

    protected override void Build()
    {
        var screen = Kit.Screen(Owner, "Lobby/Friends", GoBack);
        var header = screen.Children.First();
        ConnectionNote.Make(header);
        ShareButton.Make(header, "FriendsList");
        InstructionsButton.Make(header, InstructionsPageType.PlayWithFriends);
        CurrentPage = Kit.Box(Kit.Box(screen, "Pages").Sized(share: 1), "Lobby").Add(new PWFLobbyPanel());
        UserMenu = UserContextMenu.Make(Owner);
    }
}
