namespace Quarvel.Corvane;

/// <summary>
/// Signs the player in with his phone's account for games. A phone may be slow or silent: then the game goes on without him, and an answer
/// that comes later still counts.
/// </summary>
public abstract class PhoneGamesManager(IPhoneGames phone) : SGNManager
{
    protected const double LongestWait = 10;

    /// <summary>Shorter ids are placeholders.</summary>
    const int LeastIdLength = 4;
    string? name;
    string? token;

    protected IPhoneGames Phone => phone;

    /// <summary>The id that takes the place of the other one, where the platform has given its player two.</summary>
    protected string? NewerId { get; private set; }

    /// <summary>Seconds that the game waits for the phone.</summary>
    protected virtual double Patience => LongestWait;

    public override void Init(Action<string?>? onComplete)
    {
        var isOver = false;
        After(Patience, () => End(null));
        phone.SignIn(PhoneQuestion.Nothing, this.WhileAlive<PhonePlayer>(player => TakeUp(player, End)));

        void End(string? id)
        {
            if (isOver)
                return;
            isOver = true;
            onComplete?.Invoke(id);
        }
    }

    public override void Login(Action<bool> onLogin) => Init(id => onLogin(!string.IsNullOrEmpty(id)));
    public override string? GetUserDisplayName() => name;
    public override string? GetUserToken() => token;

    public override void GetUserToken(Action<string?> callback) => phone.FetchProof(this.WhileAlive<string?>(proof =>
    {
        token = proof;
        callback(proof);
    }));

    public override void UnlockAchievement(AchievementType achievement, float percent) => phone.ReportAchievement(achievement, percent);
    public override void ReportProgress(AchievementType achievement, int currentSteps, int totalSteps) =>
        phone.ReportSteps(achievement, currentSteps, totalSteps);

    public override void OpenAchievements() => WhenSignedIn(phone.ShowAchievements);
    public override void OpenLeaderboard() => WhenSignedIn(phone.ShowLeaderboard);
    public override void PostScore(long score) => WhenSignedIn(() => phone.PostScore(score));

    /// <summary>Nobody is signed in any more.</summary>
    protected void Forget()
    {
        HasService = false;
        SgnId = NewerId = name = token = null;
    }

    void WhenSignedIn(Action act)
    {
        if (IsAuthenticated)
            act();
    }

    void TakeUp(PhonePlayer player, Action<string?> onDone)
    {
        if (player.Id is not { } id)
        {
            Host.Current.Log.Info($"The phone signs nobody in: {player.Failure}");
            Forget();
            onDone(null);
            return;
        }
        (SgnId, NewerId, name, HasService) = (id, player.NewerId, player.Name, true);
        if (id.Length >= LeastIdLength)
            RegisteredSGNId = id;
        GetUserToken(_ => onDone(id));
    }
}
