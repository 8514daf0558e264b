namespace Quarvel.Corvane.Interface;

/// <summary>The winners of one way to play. They change only with a week, so what has come stays for an hour.</summary>
public sealed class HallOfFamePage : Component
{
    static readonly TimeSpan freshFor = TimeSpan.FromHours(1);
    HallOfFameListController listController = null!;
    SceneObject loadingPage = null!;
    SceneObject message = null!;
    DateTimeOffset? loadedAt;
    bool isLoading;

    public required LeaderboardType LeaderboardType { get; init; }
    public required string ContentType { get; init; }

    public void Init()
    {
        if (isLoading || Host.Current.Clock.Now - loadedAt < freshFor)
            return;
        isLoading = true;
        Show(loadingPage);
        BAASManager.Instance.GetHallOfFameContent(ContentType, this.WhileAlive<GetHallOfFameContent.Answer>(told =>
        {
            (isLoading, loadedAt) = (false, Host.Current.Clock.Now);
            var data = new HallOfFameData(told);
            if (listController.DrawContent(LeaderboardType, data))
                Show(listController.Owner);
            else
                Explain("Ranking/Nobody has won yet", "Ranking/Whoever leads when the month ends stands here for good.");
        }), this.WhileAlive<ErrorDetails>(_ =>
        {
            isLoading = false;
            Explain("Ranking/The ranking has not arrived", "Ranking/Perhaps the line to the server is down.");
            Kit.SecondaryButton(message, "Ranking/Try again", Init);
        }));
    }

    protected override void Created()
    {
        Owner.Add(new Column());
        listController = HallOfFameListController.Make(Owner);
        loadingPage = Middle("Loading");
        Kit.Spinner(loadingPage);
        message = Middle("Message");

        SceneObject Middle(string name)
        {
            var part = Kit.Column(Owner, name).Sized(share: 1);
            part.Get<Column>()!.Align = new(0.5f);
            return part;
        }
    }

    void Show(SceneObject part)
    {
        foreach (var other in new[] { listController.Owner, loadingPage, message })
            other.Active = other == part;
    }

    void Explain(string headline, string text)
    {
        foreach (var old in message.Children.ToArray())
            old.Destroy();
        Kit.Headline(message, headline, align: TextAlign.Center);
        Kit.Text(message, text, align: TextAlign.Center);
        Show(message);
    }
}
