namespace Quarvel.Corvane.UserEvents;

/// <summary>Whether the player lets advertisements learn about him. He is asked once, and only where the law wants it.</summary>
public static class UserEventGDPRCompliance
{
    const string SeenKey = "ue_gdprconsentseen";
    const string AnswerKey = "ue_gdprgaveconsent";
    static string[]? countries;
    static bool? isGDPRCountry;

    public static bool HasSeenConsent { get => PlayerPrefsWrapper.GetBool(SeenKey); private set => PlayerPrefsWrapper.SetBool(SeenKey, value); }
    public static bool UserGaveConsent { get => PlayerPrefsWrapper.GetBool(AnswerKey); private set => PlayerPrefsWrapper.SetBool(AnswerKey, value); }

    /// <summary>From where the server sees the player. The first answer holds until the game ends.</summary>
    public static bool IsGDPRCountry => isGDPRCountry ??=
        BAASManager.Existing?.Account.CountryCode is { } country && Countries.Contains(country.ToUpperInvariant());

    static string[] Countries => countries ??=
    [
        "BE", "EL", "LT", "PT", "BG", "ES", "LU", "RO", "CZ", "FR", "HU", "SI", "DK", "HR", "MT", "SK", "DE", "IT", "NL", "FI", "EE", "CY", "AT", "SE", "IE",
        "LV", "PL", "UK", "CH", "NO", "IS", "LI",
    ];

    public static void SetGDPRCountriesFromBAAS(string list) => countries = list.Split(',');

    /// <param name="ask">Shows the question, and hands on the answer.</param>
    /// <param name="onComplete">Runs when it is answered, or when there is nothing to ask.</param>
    public static void HandleEvent(Action<Action<bool>> ask, Action onComplete)
    {
        if (HasSeenConsent)
        {
            onComplete();
            return;
        }
        if (IsGDPRCountry)
        {
            ask(accepted =>
            {
                HasSeenConsent = true;
                Tracker.Instance.OnGDPRConsentResult(accepted, "BootScene");
                onComplete();
            });
            return;
        }
        HasSeenConsent = UserGaveConsent = true;
        onComplete();
    }

    public static void OnAcceptConsent() => UserGaveConsent = true;
    public static void OnDeclineConsent() => UserGaveConsent = false;
}
