namespace Quarvel.Corvane.UserEvents;

/// <summary>Counts how often the player has come: whoever was away for an hour comes anew.</summary>
public sealed class SessionCounter : Component
{
    public const string SessionCountKey = "[SC]cnt";
    const string LeftKey = "[SC]tEntBg";
    static readonly TimeSpan sessionTimeOut = TimeSpan.FromHours(1);

    /// <summary>Raised with the number of the session that begins.</summary>
    public static event Action<int>? On_SessionCountChanged;

    /// <summary>From 1 on, for players who were reported as new; all others are past their first session.</summary>
    public static int SessionCount
    {
        get => PlayerPrefsWrapper.GetInt(SessionCountKey, 2);
        internal set => PlayerPrefsWrapper.Note(SessionCountKey, value);
    }

    static DateTime Now => Host.Current.Clock.Now.DateTime;

    /// <summary>The player has come, or he leaves.</summary>
    public static void SessionStateChanged(bool active)
    {
        if (!active)
        {
            PlayerPrefsWrapper.Note(LeftKey, Now.Ticks);
            return;
        }
        var left = PlayerPrefsWrapper.GetLong(LeftKey);
        if (left == 0 || Now.Ticks - left < sessionTimeOut.Ticks)
            return;
        SessionCount++;
        On_SessionCountChanged?.Invoke(SessionCount);
    }

    protected override void Created()
    {
        SessionStateChanged(true);
        Host.Current.MinimisedChanged += OnMinimisedChanged;
        Host.Current.Quitting += OnQuitting;
    }

    protected override void Destroyed()
    {
        Host.Current.MinimisedChanged -= OnMinimisedChanged;
        Host.Current.Quitting -= OnQuitting;
    }

    static void OnMinimisedChanged(bool isMinimised) => SessionStateChanged(!isMinimised);
    static void OnQuitting() => SessionStateChanged(false);
}
