namespace Quarvel.Corvane;

/// <summary>Values of the whole game. Some may be changed by the services; everybody reads them when he needs them.</summary>
public static class Constants
{
    /// <summary>Peers refuse to play with much older ones.</summary>
    public static readonly string AppVersion = typeof(Constants).Assembly.GetName().Version!.ToString(3);

    /// <summary>Stands for "no value" in chat records.</summary>
    public const string NULL = ".#null#.";
    public const int MaxFleetCount = 14;
    public const float ResendRequestInterval = 1.5f;
    public const int ResendMaxAttempts = 5;

    /// <summary>By which the first version of the game scrambled what it saved; without it nothing of that is read.</summary>
    public static string FirstVersionKey { get; set; } = "";
    public static int MaximumRawScore { get; set; } = 1000;
    public static int MaximumTotalScore { get; set; } = 10000;
    public static int MaxFleetSetups { get; set; } = 100;
    public static int SyncTimeout { get; set; } = 10;

    /// <summary>Where <see cref="RemoteConfigManager"/> asks for its settings; empty while there is no such service.</summary>
    public static string RemoteConfigURL { get; set; } = "";
    public static string BaseURL { get; set; } = "";

    /// <summary>The service that translates what others say, without a slash at the end; empty while there is none.</summary>
    public static string TranslatorURL { get; set; } = "";

    /// <summary>The pages to which buttons lead; empty while there are none.</summary>
    public static string AppleHelpURL { get; set; } = "";
    public static string AppleDownloadLink { get; set; } = "";
    public static string GooglePlayDownloadLink { get; set; } = "";
    public static string FacebookURL { get; set; } = "";
    public static string VKontakteURL { get; set; } = "";
    public static string MoreGamesURL { get; set; } = "";

    /// <summary>Before the name of another game of the house.</summary>
    public static string StorePageURL { get; set; } = "";
    public static string FamousSeafarersURL { get; set; } = "";
    public static string PrivacyPolicyURL { get; set; } = "";

    /// <summary>Where players find help; empty while nobody reads their mails.</summary>
    public static string SupportEmail { get; set; } = "";

    // Nobody reads these: the server counts scores itself, and the line says who is lost.
    public static int ScoreValidator { get; set; } = 48157;
    public static float BackgroundTimeout { get; set; } = 20;
    public static float BackgroundTimeoutWhileAds { get; set; } = 60;

    public static int WinsInARowNeededForOnFire { get; set; } = 3;
    public static bool IsDebug { get; set; }

    public static void LogDebug(string text)
    {
        if (IsDebug)
            Host.Current.Log.Info(text);
    }
}
