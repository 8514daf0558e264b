/*
 * Offers a given set of players under a given headline, while the base class handles the choice
 * and the accept button. Build must call BuildList before it reads ListController, which is null
 * until then.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>Lets the player choose among exactly these players.</summary>
public sealed class SelectPlayerWindow : PlayerChoiceWindow<SelectPlayerWindow, SelectPlayerWindow.Request>
{
    Label textHeadline = null!;

    public static void ShowWindow(
        IReadOnlyList<HumanPlayerData> players, string headline, int maxSelection, Action<IReadOnlyList<HumanPlayerData>>? onOkCallback,
        WindowPriority priority) =>
        Open(new Request(players, headline, maxSelection, onOkCallback), priority);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Medium);
        textHeadline = Kit.Headline(body, align: TextAlign.Center);
        BuildList(body);
        MainList = ListController.Rows;
    }

    protected override void Begin(Request choice)
    {
        textHeadline.Text = choice.Headline;
        // Init takes the players unfiltered. The list type matters only for imported players, and
        // this window imports none.
        ListController.Init(choice.Players, choice.MaxSelection, FriendListType.Default);
    }

    public sealed record Request(
        IReadOnlyList<HumanPlayerData> Players, string Headline, int MaxSelection, Action<IReadOnlyList<HumanPlayerData>>? Chosen)
        : PlayerChoice(MaxSelection, Chosen);
}
