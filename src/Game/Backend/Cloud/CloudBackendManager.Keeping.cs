namespace Quarvel.Corvane;

/// <summary>Sees to it that the server and this device go on agreeing about the player.</summary>
public sealed partial class CloudBackendManager
{
    /// <summary>Seconds between two looks for a gain that nobody has reported.</summary>
    const double Interval = 20;

    /// <summary>In less time nobody wins anything elsewhere.</summary>
    static readonly TimeSpan absence = TimeSpan.FromSeconds(20);
    DataSynchroniser? synchroniser;

    /// <summary>What is kept, and how.</summary>
    public KeptData Kept { get; init; } = new();

    /// <summary>Whether the player's data are on their way, up or down.</summary>
    public bool IsSynchronising => Synchroniser.IsSynchronising;

    /// <summary>Whether data of the server's have come that wait for the end of a match, or until a window has been answered.</summary>
    public bool IsHeldBack => Synchroniser.IsHeldBack;

    static TimeSpan LastTouch => Host.Current.Clock.RealTime - Host.Current.Pace.Rest;

    DataSynchroniser Synchroniser => synchroniser ??= new DataSynchroniser(this, line);

    public override void LoadSingletonEntity(string entityType, Action<Record> onSuccess, Action<ErrorDetails> onError) =>
        Call<ReadEntity, Entity>(new(entityType), told =>
        {
            if (Json.TryReadRecord(told.Data?.Text, out var data))
                onSuccess(data);
            else
                onError(BackendErrors.Raw("There's no data entry!"));
        }, onError);

    public override void UploadBlacklist() => Synchroniser.GoOn();
    public override void UploadPublicData() => Synchroniser.GoOn();
    public override void UploadPrivateData() => Synchroniser.GoOn();
    public override void UploadOpponentsMatchHistoryData() => Synchroniser.GoOn();
    public override void UploadPaintJobInventoryData() => Synchroniser.GoOn();

    void TakeUpChange(DataStored change) => TakeUpChange(change.Statistics);
    void TakeUpChange(Dictionary<string, long> told) => Synchroniser.TakeUpChange(told.GetValueOrDefault(DataStored.Version));

    protected override void Started()
    {
        Run(KeepUp());
        Run(WelcomeBack());
    }

    /// <summary>Whoever has left his game open in the menu may have played on another device meanwhile.</summary>
    IEnumerator<Wait> WelcomeBack()
    {
        for (var before = LastTouch; ; before = LastTouch)
        {
            yield return Wait.Until(() => LastTouch != before);
            if (LastTouch - before < absence)
                continue;
            yield return Wait.Until(Kept.MayChange);
            if (IsConnected)
                Call<ReadStanding, ReadStanding.Answer>(new(), told => TakeUpChange(told.Statistics), static _ => { });
        }
    }

    /// <summary>Sees also what nobody has reported, such as another flag.</summary>
    IEnumerator<Wait> KeepUp()
    {
        while (true)
        {
            yield return Wait.Seconds(Interval);
            Kept.NoteLoss();
            Sender.SendWithFinds();
            LookForServer();
            if (Kept.MayChange())
                Synchroniser.GoOn();
        }
    }
}
