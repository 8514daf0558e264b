/*
 * Fills the inherited list from the friends list and from a name search, whose answers may come in
 * either order. Begin empties both for a new request and asks for the friends, while the search
 * keeps its latest answer in found. Changes end in Show, which then brings the notice, the list
 * and the accept button in line with the rows.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>Lets the player choose among his friends, and among all others whom he finds by their names.</summary>
public sealed class FriendsListWindow : PlayerChoiceWindow<FriendsListWindow, FriendsListWindow.Request>
{
    PlayerSearch search = null!;
    SceneObject progressIndicator = null!;
    SceneObject emptiness = null!;

    /// <summary>A search may be faster than the list of friends.</summary>
    List<HumanPlayerData> found = [];

    public static void ShowWindow(
        int maxSelection, FriendListType listType, Action<IReadOnlyList<HumanPlayerData>>? onOkCallback, WindowPriority priority) =>
        Open(new Request(listType, maxSelection, onOkCallback), priority);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge with { Wide = new(new(0.05f, 0.03f), new(0.95f, 0.97f)) });
        Kit.Headline(body, "Players/Choose players", align: TextAlign.Center);
        search = PlayerSearch.Make(
            body, static (text, found, failed) => BAASManager.Instance.SearchPlayersWithPresence(text, found, failed),
            players =>
            {
                found = Read(players);
                Show(() => ListController.ImportPlayers(found));
            });
        search.Typed += text => Show(() => ListController.FilterByName(text));
        progressIndicator = Kit.Spinner(body);
        emptiness = Kit.Column(body, "Nobody").Sized(share: 1);
        emptiness.Get<Column>()!.Align = new(0.5f);
        Kit.Text(emptiness, "Players/Nobody is here. Search for a name.", align: TextAlign.Center);
        BuildList(body);
    }

    protected override void Begin(Request choice)
    {
        (search.Text, found) = ("", []);
        ListController.FilterByName("");
        ListController.ClearCachedFriends();
        progressIndicator.Active = true;
        // Nothing changes here, but Show must still hide the notice and disable the button for the
        // emptied list.
        Show(static () => { });
        BAASManager.Instance.GetFriendslist(
            friends => End(() =>
            {
                // The filter runs while the controller holds no friends, so nobody is refused as
                // already listed. Init drops imported players, so a search answer that came first
                // is imported again after it.
                ListController.Init(ListController.FilterPlayers(Read(friends), choice.ListType), choice.MaxSelection, choice.ListType);
                ListController.ImportPlayers(found);
            }),
            error => End(() => ErrorWindow.ShowWindow(error, null)));

        void End(Action take)
        {
            // A late answer is dropped if the window is gone or serves another request, whose
            // spinner and list it would otherwise change.
            if (this.Alive() is null || !IsFor(choice))
                return;
            progressIndicator.Active = false;
            Show(take);
        }
    }

    /// <summary>What they do is news for other screens, too.</summary>
    static List<HumanPlayerData> Read(List<Record> listed)
    {
        GlobalChatManager.Instance.UpdateFriendslist(listed);
        return FriendsList.ConvertToHumanPlayerData(listed);
    }

    void Show(Action change)
    {
        change();
        // With 0 rows the list stays in place while friends load; once they are there, the notice
        // replaces it. A name filter that matches nobody has the same effect.
        emptiness.Active = !progressIndicator.Active && ListController.Rows.Count == 0;
        ListController.Owner.Active = !emptiness.Active;
        OfferChoice(ListController.Rows.Count > 0);
    }

    public sealed record Request(FriendListType ListType, int MaxSelection, Action<IReadOnlyList<HumanPlayerData>>? Chosen)
        : PlayerChoice(MaxSelection, Chosen);
}
