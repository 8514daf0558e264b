using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>
/// Keeps the player's data the same here and on the server, one step after the other: first what was on its way when the game ended, then
/// what other devices have changed, then the own gain. So nothing is lost and nothing counts twice.
/// </summary>
public sealed partial class CloudBackendManager
{
    /// <summary>Seconds between a login and the first own gain, in which the game starts undisturbed.</summary>
    const double Respite = 3;

    /// <summary>Seconds between two looks for a gain that nobody has reported.</summary>
    const double Interval = 20;
    readonly List<Action> waiting = [];
    long serverVersion;

    /// <summary>Whether the player's data are on their way, up or down.</summary>
    public bool IsSynchronising { get; private set; }

    /// <summary>Whether data of the server's have come that wait for the end of a match, or until a window has been answered.</summary>
    public bool IsHeldBack { get; private set; }

    /// <summary>What is kept, and how.</summary>
    public KeptData Kept { get; init; } = new();

    bool IsBehind => ForceAccountSynchronisationFromServer || KeptData.HasLoss || serverVersion > LocalDataVersion || KeptData.IsOfAnother(Account.BaasId);

    public override void UploadBlacklist() => GoOn();
    public override void UploadPublicData() => GoOn();
    public override void UploadPrivateData() => GoOn();
    public override void UploadOpponentsMatchHistoryData() => GoOn();
    public override void UploadPaintJobInventoryData() => GoOn();

    /// <summary>
    /// The end of each login: takes up what other devices have changed, or all that another account has. The own gain goes up afterwards, and
    /// nobody waits for it.
    /// </summary>
    void CatchUp(Record welcome, Action done)
    {
        Kept.NoteLoss();
        serverVersion = ReadVersion(welcome);
        // A server that has lost the player makes a new account for him; and one that stands on an old copy knows less than it did.
        var isForgotten = QVHelper.SafeBoolCast(welcome.GetValueOrDefault("newUser")) && RegisteredBAASId is not null;
        // Where something was damaged here, too, an old copy is better than none.
        if (isForgotten || (serverVersion < LocalDataVersion && !KeptData.HasLoss))
            Kept.Disagree();
        if (isForgotten || !IsBehind)
            Kept.BelongTo(Account.BaasId);
        waiting.Add(done);
        GoOn();
    }

    protected override void Started() => Run(KeepUp());

    void GoOn()
    {
        if (IsSynchronising)
            return;
        Kept.NoteLoss();
        if (!IsConnected || IsHeldBack || Account.BaasId is null)
            Rest();
        else if (Kept.OnItsWay is { } change && KeptData.Owner == Account.BaasId)
            Send(change);
        else if (IsBehind)
            DownloadAllPlayerData();
        else if (waiting.Count > 0)
        {
            Rest();
            After(Respite, GoOn);
        }
        else if (Kept.FindChange() is { } gain)
            Send(gain);
        else if (StoredDocument.Damaged.Length > 0)
            GoOn(); // the search has found that out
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
                GoOn();
        }
    }

    /// <summary>Whoever waits need not wait any longer.</summary>
    void Rest()
    {
        Action[] done = [.. waiting];
        waiting.Clear();
        foreach (var callback in done)
            callback();
    }

    void Send(KeptChange change)
    {
        IsSynchronising = true;
        var request = new Record(change.Document.Request(change.Content)) { [DataStored.Version] = LocalDataVersion };
        // By the next frame its id is on the disk.
        After(0, () => line.Call(change.Document.Call, Json.Write(request), answer =>
        {
            IsSynchronising = false;
            Take(answer, static told => told, told => Confirm(change, told), error => TakeRefusal(change, error));
        }, change.Id));
    }

    void Confirm(KeptChange change, Record told)
    {
        Kept.Confirm(change);
        if (told.ContainsKey("statistics"))
            LocalDataVersion = ReadVersion(told);
        if (told.ContainsKey("playerName"))
            Kept.TakeUp(KeptDocument.PlayerName, NameIn(told)); // somebody else may have the one that was sent
        Answers.ReadStanding(told);
        change.Document.ReportStored();
        GoOn();
    }

    void TakeRefusal(KeptChange change, ErrorDetails error)
    {
        var reason = BackendErrors.ReasonOf(error);
        if (reason == Reason.DataHaveChanged)
        {
            Kept.TakeBack();
            ForceAccountSynchronisationFromServer = true;
            GoOn();
            return;
        }
        Host.Current.Log.Warning($"{change.Document.Name} has not gone up: {ErrorWindow.GetRawErrorMessage(error)}");
        if (reason is Reason.None or Reason.NoAnswer or Reason.NoSession or Reason.SessionExpired or Reason.AccountDisabled)
        {
            Rest(); // it stays on its way
            return;
        }
        Kept.Refuse(change);
        GoOn();
    }

    void DownloadAllPlayerData()
    {
        IsSynchronising = true;
        var account = Account.BaasId;
        line.Call("GetAllPlayerData", Json.Write(new Record { ["gameVersion"] = Constants.AppVersion }), answer =>
        {
            IsSynchronising = false;
            Take(answer, static told => told, all => Run(TakeUp(all, account)), error =>
            {
                Host.Current.Log.Warning($"GetAllPlayerData Error: {ErrorWindow.GetRawErrorMessage(error)}");
                Rest();
            });
        });
    }

    /// <summary>A match goes on with the profile with which it has begun, and nobody's question changes under his hands.</summary>
    IEnumerator<Wait> TakeUp(Record all, string? account)
    {
        if (!Kept.MayChange())
        {
            IsHeldBack = true;
            Rest();
            yield return Wait.Until(Kept.MayChange);
            IsHeldBack = false;
        }
        if (account == Account.BaasId)
        {
            var state = all.GetValueOrDefault("PlayerState") as Record ?? [];
            serverVersion = ReadVersion(state);
            all[KeptDocument.PlayerName] = new Record { ["data"] = NameIn(state) };
            Kept.TakeUp(all, account, serverVersion);
            ForceAccountSynchronisationFromServer = false;
            RaiseEvent_LocalDataUpdated();
        }
        GoOn();
    }

    /// <summary>The name comes with each login, unless it is locked: then this device may show another one.</summary>
    void TakeUpName(Record welcome)
    {
        if (!OverrideProfileData && !KeptData.IsOfAnother(welcome.GetValueOrDefault("profileId") as string))
            Kept.TakeUp(KeptDocument.PlayerName, NameIn(welcome));
    }

    static Record NameIn(Record told) => new() { ["playerName"] = told.GetValueOrDefault("playerName") };

    static long ReadVersion(Record told) => new RecordReader(told).Part("statistics").Long(DataStored.Version, 0);
}
