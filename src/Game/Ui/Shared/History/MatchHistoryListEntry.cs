namespace Quarvel.Corvane.Interface;

/// <summary>A quick match of the past: how it ended, between whom, and what both have won against each other since.</summary>
public sealed class MatchHistoryListEntry : Component
{
    public const float Height = 100;
    const float FaceSize = 36;

    /// <summary>The names below each other begin at one place.</summary>
    const float ResultWidth = 116;
    readonly MatchHistoryData match;

    MatchHistoryListEntry(MatchHistoryData match) => this.match = match;

    public static MatchHistoryListEntry Make(SceneObject row, MatchHistoryData match) => row.Add(new MatchHistoryListEntry(match));

    protected override void Created()
    {
        Kit.DressEntry(Owner);
        (Owner.Get<Row>()!.Padding, Owner.Get<Row>()!.Spacing) = (new(12, 4, 6, 4), 8);
        var told = Kit.Column(Owner, "Match", 4).Sized(0, share: 1);
        var (end, players) = (Kit.Row(told, "End"), Kit.Row(told, "Players", spacing: 14));
        MatchOutcome.Make(end, match.GameOverResult == GameOverResult.Undefined && match.IsVictory ? GameOverResult.Win : match.GameOverResult)
            .Sized(ResultWidth, share: 0);
        Kit.Typed(end, match.OpponentPlayerData?.Name ?? "").Sized(0, share: 1).Style = Look.Subtitle with { Size = 20 };
        Kit.Note(end, text: MatchOutcome.Date(new DateTime(match.Timestamp)), name: "Time").Wraps = false;
        ShowPlayer(players, match.MyPlayerData);
        if (match.YourWins >= 0)
        {
            // The word tells it from the result of this match, which stands right above.
            Tell("History/Overall", Texts.Of("{won} : {lost}", ("won", match.YourWins), ("lost", match.OpponentWins)), TextAlign.Center, "Wins")
                .Explained("History/What you have won against each other until today");
        }
        ShowPlayer(players, match.OpponentPlayerData);
        Kit.Space(players);
        Tell("Score", QVHelper.GetScoreFormat(match.YourScore), TextAlign.Right, "Score");
        if (match.OpponentPlayerData is not { } opponent)
            return;
        var ways = Kit.Column(Owner, "Ways", 4);
        if (match.MyPlayerData?.FleetSetup is not null && opponent.FleetSetup is not null)
        {
            Way(Icon.Grid, OnButtonGrids2D, "Boards", "Windows/Show boards");
            Owner.Add(new Button()).Clicked += OnButtonGrids2D;
        }
        if (FriendsList.HasFriend(opponent.Id))
            Way(Icon.Person, OnButtonShowUserDetails, "Details", "Players/Profile");
        else if (opponent.Id is { Length: > 0 })
            Way(Icon.Plus, OnButtonAddAsFriend, "Add", "Players/Add as friend");

        Label Tell(string term, string text, TextAlign align, string name)
        {
            var column = Kit.Column(players, "About" + name, 0);
            Kit.Note(column, term, align: align).Wraps = false;
            var figure = Kit.Figure(column, text, align, name);
            figure.Wraps = false;
            return figure;
        }

        void Way(Icon icon, Action chosen, string name, string term) =>
            Kit.SquareButton(ways, icon, chosen, name).Sized(44, 42).Explained(term);
    }

    static void ShowPlayer(SceneObject parent, HumanPlayerData? player)
    {
        if (player is null)
            return;
        PlayerFace.Make(parent, FaceSize).Init(player);
        RankDisplay.Make(parent, 24).SetRank(player.GetRank());
        FlagDisplay.Make(parent, 24).Init(player.CountryFlag);
    }

    void OnButtonAddAsFriend() => SocialManager.AddFriend(match.OpponentPlayerData!.Id!);

    void OnButtonShowUserDetails() => UserStateWindow.Fetch(match.OpponentPlayerData!);

    /// <summary>Who has won has found all ships, so that there is nothing left to hide.</summary>
    void OnButtonGrids2D()
    {
        var opponent = match.OpponentPlayerData!;
        var isHidden = !match.IsVictory && opponent.HideFleetSetup && Options.GameOptions.OpponentHasHiddenFleetSetupClearance(Profile.GetRank());
        Grids2DWindow.ShowWindow(match.MyPlayerData!.FleetSetup!, opponent.FleetSetup!, isHidden, match.DestroyedUnits, WindowPriority.Alert);
    }
}
