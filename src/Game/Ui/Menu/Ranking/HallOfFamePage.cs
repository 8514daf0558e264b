namespace Quarvel.Corvane.Interface;

/// <summary>The winners of one way to play. They change only with a week, so what has come stays for an hour.</summary>
public sealed class HallOfFamePage : Component
{
    static readonly TimeSpan freshFor = TimeSpan.FromHours(1);
    AwaitedContent content = null!;
    HallOfFameListController listController = null!;
    DateTimeOffset? loadedAt;
    bool isLoading;

    public required LeaderboardType LeaderboardType { get; init; }
    public required string ContentType { get; init; }

    public void Init()
    {
        if (isLoading || Host.Current.Clock.Now - loadedAt < freshFor)
            return;
        isLoading = true;
        content.ShowLoading();
        BAASManager.Instance.GetHallOfFameContent(ContentType, this.WhileAlive<GetHallOfFameContent.Answer>(told =>
        {
            (isLoading, loadedAt) = (false, Host.Current.Clock.Now);
            var data = new HallOfFameData(told);
            if (listController.DrawContent(LeaderboardType, data))
                content.ShowContent();
            else
                content.Explain("Ranking/Nobody has won yet", LeaderboardType == LeaderboardType.BattleRatedMatch
                    ? "Ranking/Whoever leads when the season ends stands here for good."
                    : "Ranking/Whoever leads when the month ends stands here for good.");
        }), this.WhileAlive<ErrorDetails>(_ =>
        {
            isLoading = false;
            content.Explain("Ranking/The ranking has not arrived", "Ranking/Perhaps the line to the server is down.", Init);
        }));
    }

    protected override void Created()
    {
        Owner.Add(new Column());
        content = AwaitedContent.Make(Owner);
        listController = HallOfFameListController.Make(content.Content);
    }
}
