namespace Quarvel.Corvane.Interface;

/// <summary>
/// Takes links into the game, such as "brinewake:gift?giftcode=AHOY", and keeps what they ask for until the menu has time. Anybody can write a
/// link, so what is damaged, endless or unknown asks for nothing.
/// </summary>
public sealed class DeepLinkingManager : Singleton<DeepLinkingManager>
{
    const string Scheme = "brinewake:";
    const int LongestLink = 2000;
    const int LongestValue = 100;
    string? giftCodeToCheck;
    string? showChampionshipId;
    string? referrerIdToAdd;

    /// <summary>Where the link was shared.</summary>
    string? source;

    /// <summary>It has brought somebody who had never played.</summary>
    bool isInstall;

    /// <summary>Something waits that was not there before.</summary>
    public static event Action? Activated;

    public static bool IsLink(string text) => text.StartsWith(Scheme, StringComparison.OrdinalIgnoreCase);

    public void OnDeepLinkActivated(string url)
    {
        if (!IsLink(url) || url.Length > LongestLink)
            return;
        var asked = ParseQueryString(url).Where(static entry => IsReadable(entry.Value)).ToDictionary();
        // A code is worth money to whoever reads it, so the log has names only.
        Host.Current.Log.Info($"[DeepLinkingManager] Deep link activated: {string.Join(", ", asked.Keys.Where(IsKnown))}");
        if (asked.TryGetValue("giftcode", out var code))
            giftCodeToCheck = code;
        if (asked.TryGetValue("championship", out var championship))
            showChampionshipId = championship;
        if (asked.TryGetValue("referrer", out var referrer))
        {
            Host.Current.Log.Info($"[DeepLinkingManager] Referrer ID parsed: {referrer}");
            (referrerIdToAdd, source) = (referrer, asked.GetValueOrDefault("source"));
            isInstall = Profile.Instance.Statistics.GamesTotal == 0;
        }
        Activated?.Invoke();
    }

    /// <summary>A plus stays one. Of two values with the same name the later one counts.</summary>
    public static Dictionary<string, string> ParseQueryString(string url)
    {
        var query = new Dictionary<string, string>();
        foreach (var piece in url[(url.IndexOf('?', StringComparison.Ordinal) is >= 0 and var mark ? mark + 1 : url.Length)..].Split('&'))
        {
            if (piece.Split('=') is [{ Length: > 0 } name, var value])
                query[Uri.UnescapeDataString(name)] = Uri.UnescapeDataString(value);
        }
        return query;
    }

    public static void OnCheckForGiftCode()
    {
        if (Existing is not { giftCodeToCheck: { } code } links)
            return;
        links.giftCodeToCheck = null;
        UserEventGiftCodes.SubmitGiftCode(code);
    }

    public static string? GetChampionshipIdToOpen() => Existing?.showChampionshipId;

    /// <summary>Shows it from any screen, but calls nobody away who waits for another player.</summary>
    public static void OnCheckForChampionship()
    {
        if (Existing is not { showChampionshipId: { } id } links)
            return;
        links.showChampionshipId = null;
        if (!ModeStart.Modes.Any(mode => mode.Id == id && mode.IsThere))
            return;
        Host.Current.Log.Info($"Check: {id}");
        if (Panel.CurrentPanel?.GetType() != StartInterfaceManager.MainNavigation && !CorvaneNetworkManager.IsAvailable)
            StartInterfaceManager.OpenTab(StartInterfaceManager.MainNavigation);
        StartInterfaceManager.OnChangeView(id);
    }

    public static void OnCheckForReferral()
    {
        if (Existing is not { referrerIdToAdd: { } id } links)
            return;
        links.referrerIdToAdd = null;
        var log = Host.Current.Log;
        if (id == Profile.UniqueId)
        {
            log.Info("[DeepLinkingManager] Skipping self-referral.");
            return;
        }
        links.Track();
        if (FriendsList.HasFriend(id))
        {
            log.Info($"[DeepLinkingManager] Referrer is already a friend: {id}");
            return;
        }
        log.Info($"[DeepLinkingManager] Adding referrer as friend: {id}");
        BAASManager.Instance.AddFriend(id, () =>
        {
            log.Info($"[DeepLinkingManager] Successfully added referrer as friend: {id}");
            SocialManager.OnFriendAdded(id);
        }, _ => log.Warning($"[DeepLinkingManager] Failed to add referrer as friend: {id}"));
    }

    void Track()
    {
        var tracker = Tracker.Instance;
        if (source != "interstitial")
            tracker.OnBringInYourFriends(isInstall ? "bring_in_friends_installed" : "bring_in_friends_opened");
        else if (isInstall)
            tracker.OnShareInterstitialReferralInstalled();
        else
            tracker.OnShareInterstitialReferralOpened();
    }

    static bool IsKnown(string name) => name is "giftcode" or "championship" or "referrer" or "source";
    static bool IsReadable(string value) => !string.IsNullOrWhiteSpace(value) && value.Length <= LongestValue && !value.Any(char.IsControl);
}
