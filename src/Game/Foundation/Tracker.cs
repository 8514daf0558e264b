/*
 * Takes reports of what happens in the game through one shared instance. The methods have empty
 * bodies, so a call stores nothing, changes no state and may come in any order.
 */
namespace Quarvel.Corvane.UserEvents;

/// <summary>Counts what players do. Nobody listens yet.</summary>
// Waits for analytics.
public sealed class Tracker
{
    static Tracker? instance;

    /// <summary>
    /// Made on first use and then kept, so all callers share one object.
    /// </summary>
    public static Tracker Instance => instance ??= new Tracker();

    /// <summary>
    /// Arguments are still worked out before the empty body is entered, so costly ones cost the
    /// caller their time.
    /// </summary>
    public void OnGameStarted(GameType type) { }
    public void OnGameFinished(GameType type, GameOverResult result) { }
    public void OnGameOverExtraCheck() { }
    /// <summary>
    /// Two flags side by side: the compiler does not notice if they are swapped, so named arguments
    /// help here.
    /// </summary>
    public void OnInvalidSetupDuringGameDetected(bool isInvalid, bool isDoubleUsed) { }
    public void OnGridHackExecuted() { }
    public void OnResetPasswordEmailSent() { }
    /// <summary>
    /// Kind comes before location, as in the video events below; both are strings, so a swap
    /// compiles.
    /// </summary>
    public void OnAccountAttachedManually(string kind, string location) { }
    public void OnGDPRConsentResult(string location, bool accepted) { }
    public void OnTutorialStep(string eventName) { }
    public void OnTutorialShow(bool show) { }
    public void OnRewardedVideoShow(string kind, string location) { }
    public void OnRewardedVideoFinished(string kind, string location) { }
    public void OnRewardedVideoFailed(string kind, string location) { }
    public void OnUnitChanged(string location) { }
    public void OnUnlockPaintJobWithUniblueprints(UnitType type, string colorId) { }
    /// <summary>
    /// The count is passed apart from the three flags and is not compared with them.
    /// </summary>
    public void OnInputProfileDataScreen_Completed(int changedCount, bool nameChanged, bool flagChanged, bool portraitChanged) { }
    public void OnMatchmakingTimeTilMatch(int seconds, GameType type) { }
    public void OnNetworkClientTimerTimedOut(GameType type) { }
    public void OnShowWindow(string name) { }
    public void OnShowPanel(string name) { }
    public void OnShowPage(string name) { }
    public void OnSoundpackDownloaded(string shortCode) { }
    public void OnChatMessageSent(ChatMessageType type) { }
    public void OnFriendAddedViaContextMenu() { }
    public void OnReceivedGiftViaGiftCode(string code) { }
    public void OnShareButtonClicked(string location) { }
    public void OnMoreGamesAppUrlOpen(string gameName) { }
    public void OnSalvoEventAdDisplayClicked() { }
    public void OnBringInFriendsClicked() { }
    public void OnBringInFriendsShared() { }
    public void OnCTAEvent(GameType sourceGameType, CallToActionType ctaType, string eventType) { }
}
