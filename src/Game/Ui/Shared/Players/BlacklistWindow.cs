/*
 * Shows the blocked players, or a notice when there are none. Fill and both Blacklist events end
 * in Draw, which sets the notice from the current count and initialises the list controller again.
 * The window listens to the events between Enabled and Disabled.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>Whom the player has blocked, and the way to let them back in.</summary>
public sealed class BlacklistWindow : Window<BlacklistWindow>
{
    BlacklistListController listController = null!;
    SceneObject emptiness = null!;

    public static void ShowWindow(WindowPriority priority) => Open(priority);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Medium);
        Kit.Headline(body, "Windows/Blocked Users", align: TextAlign.Center);
        emptiness = Kit.Text(body, "Players/Nobody is blocked.", align: TextAlign.Center, name: "Nobody").Owner;
        listController = BlacklistListController.Make(body);
        MainList = listController.Rows;
        BuildButtons(body, count: 0);
    }

    protected override void Fill() => Draw("");

    protected override void Enabled()
    {
        Blacklist.OnUserAddedToBlacklist += Draw;
        Blacklist.OnUserRemovedFromBlacklist += Draw;
    }

    protected override void Disabled()
    {
        Blacklist.OnUserAddedToBlacklist -= Draw;
        Blacklist.OnUserRemovedFromBlacklist -= Draw;
    }

    /// <summary>
    /// The id is not read. It is there to fit the events, since the state comes from Blacklist
    /// itself.
    /// </summary>
    void Draw(string userId)
    {
        emptiness.Active = Blacklist.Count == 0;
        listController.Init();
    }
}
