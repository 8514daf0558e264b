using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The way from the results to the player's place. Its arrow says whether the match has moved him up or down.</summary>
public sealed class LeaderboardButton : Component
{
    const float ArrowMove = 6;
    static readonly Vector2 arrowPlace = new(-10, -14);
    LeaderboardType leaderboardType;
    LeaderboardChampionshipType championshipType;
    Label goProgress = null!;

    public static LeaderboardButton Make(SceneObject parent)
    {
        LeaderboardButton? made = null;
        var button = Kit.SquareButton(parent, Icon.Ranking, () => made!.OnButtonLeaderboards(), "Leaderboard").Explained("Ranking/Your place");
        return made = button.Owner.Add(new LeaderboardButton());
    }

    /// <summary>Where the finished match counts. One that counts nowhere hides the button, as the lost line and the first lesson do.</summary>
    public void Show(bool hasRoom)
    {
        var setup = GameSetup.Instance;
        championshipType = setup.LeaderboardChampionshipType;
        leaderboardType = setup.LeaderboardType switch
        {
            LeaderboardType.Quickmatch when Honor.IsBanishedLeaderboards => LeaderboardType.Banished,
            LeaderboardType.Quickmatch when setup.MyPlayerData is HumanPlayerData { IsRankedGame: false, IsQualifyingGame: false } =>
                LeaderboardType.QuickmatchUnrated,
            var type => type,
        };
        Owner.Active = hasRoom && leaderboardType != LeaderboardType.None && BAASManager.HasInternet
            && TutorialManager.IsGameResultsLeaderboardButtonAllowed;
    }

    protected override void Created()
    {
        goProgress = Kit.Figure(Owner, align: TextAlign.Center, name: "Progress");
        goProgress.Owner.Element!.Place(Vector2.One, Vector2.One, new(0.5f), arrowPlace, new(20, 24));
        Leaderboard.OnProgressProcessed += OnProgressProcessed;
        Leaderboard.OnProgressIsFirstEntry += OnFirstEntry;
        OnProgressProcessed(Leaderboard.CurrentCachedProgress);
    }

    protected override void Destroyed()
    {
        Leaderboard.OnProgressProcessed -= OnProgressProcessed;
        Leaderboard.OnProgressIsFirstEntry -= OnFirstEntry;
    }

    void OnButtonLeaderboards() => LeaderboardWindow.ShowWindow(leaderboardType, championshipType);

    void OnFirstEntry() => OnProgressProcessed(1);

    void OnProgressProcessed(int progress)
    {
        Constants.LogDebug($"Show Leaderboard Progress: {progress}");
        goProgress.Owner.Active = progress != 0;
        if (progress == 0)
            return;
        var isUp = progress > 0;
        (goProgress.Text, goProgress.Tint) = isUp ? ("▲", Look.Go) : ("▼", Look.Warning);
        var place = goProgress.Owner.Element!;
        Tween.Kill(place);
        place.Position = arrowPlace;
        place.SlideTo(arrowPlace + new Vector2(0, isUp ? ArrowMove : -ArrowMove), 1).Loop();
    }
}
