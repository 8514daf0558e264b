/*
 * Turns what happens with videos, banners, sharing and reminders into named events. Most methods
 * pass a fixed name, or one with a kind attached, straight to the shared Log and LogAt helpers and
 * keep no state of their own. The names are what the statistics are sorted by, so changing a
 * string here starts a new event and splits its counts from the earlier ones.
 */
namespace Quarvel.Corvane.UserEvents;

/// <summary>Videos, banners, and what the player shows others of the game.</summary>
public sealed partial class Tracker
{
    /// <summary>
    /// The type becomes part of the name, so each type of video is counted as an event of its own,
    /// while the location goes along separately.
    /// </summary>
    public void OnRewardedVideoShow(string type, string? location) => LogAt("RewVid_Show_" + type, location);
    public void OnRewardedVideoFailed(string type, string? location) => LogAt("RewVid_Failed_" + type, location);

    public void OnInterstitialShown() => Log("Interstitial_Shown");
    public void OnInterstitialClicked() => Log("Interstitial_Clicked");
    public void OnBannerShown() => Log("Banner_Shown");
    public void OnBannerClicked() => Log("Banner_Clicked");
    public void OnSalvoEventAdDisplayClicked() => Log("SalvoEventAdCLicked");

    public void OnShareInterstitialShow(string? location) => LogAt("ShareInterstitial_Show", location);
    public void OnShareInterstitialClicked(string? location) => LogAt("ShareInterstitial_Clicked", location);
    public void OnShareInterstitialShared(string? location) => LogAt("ShareInterstitial_Shared", location);
    public void OnShareInterstitialReferralInstalled() => Log("ShareInterstitial_Installed");
    public void OnShareInterstitialReferralOpened() => Log("ShareInterstitial_Opened");
    public void OnShareButtonClicked(string? location) => LogAt("ShareButtonClicked", location);

    /// <param name="key">The whole name of the event.</param>
    public void OnBringInYourFriends(string key) => Log(key);

    public void OnRegistrationInterstitialShow() => Log("RegistrationInterstitial_Show");

    /// <summary>
    /// Without a type the event goes out with no parameters, rather than with a blank one that
    /// would show up as a kind of its own.
    /// </summary>
    public void OnRegistrationInterstitialRegistered(string? registrationType) =>
        Log("RegistrationInterstitial_Registered", string.IsNullOrEmpty(registrationType) ? [] : [("RegistrationType", registrationType)]);

    /// <summary>
    /// Spaces are taken out to keep the name in one piece: "Two Words" gives MoreGames_TwoWords.
    /// Other characters stay as they are.
    /// </summary>
    public void OnMoreGamesAppUrlOpen(string gameName) => Log("MoreGames_" + gameName.Replace(" ", "", StringComparison.Ordinal));

    /// <param name="id">Of the reminder by which the player has come.</param>
    public void OnNotificationClicked(int id)
    {
        // The ids must match those under which the reminders are scheduled. An id not listed gives
        // null, and then no event is logged.
        var name = id switch
        {
            41 => "NotificationClicked_EventMatchStart",
            42 => "NotificationClicked_EventMatchFreeTicketReminder",
            44 => "NotificationClicked_QualificationReminder",
            _ => null,
        };
        if (name is not null)
            LogAlways(name);
    }
}
