/*
 * Reports chat, friends and account matters as events. Most methods just choose a name and
 * parameters; adding a friend also depends on state. It uses the stored counters in Data and the
 * flag in RunningData that OnShowPanel sets, so the lobby must have been reported as shown before
 * its first visit can be recognised here.
 */
namespace Quarvel.Corvane.UserEvents;

/// <summary>Talk, friends, and the player's account.</summary>
public sealed partial class Tracker
{
    public void OnChatMessageSent(ChatMessageType typeMessage) => Log("ChatMessageSent", ("Type", typeMessage.ToString()));
    public void OnWhisperChatMessageSent() => Log("ChatChannelWhisper");
    public void OnGlobalChatMessageSent() => Log("ChatChannelGlobal");
    public void OnLanguageChatMessageSent(string channel) => Log("ChatChannelLanguage", ("Channel", channel));

    public void OnFriendAddedViaContextMenu()
    {
        // The order matters: before initialisation the counter is left untouched, so the first
        // friend is not used up unreported. The old value is compared, so after a reset 0 passes
        // and becomes 1, and later friends stop here. Without a stored value the count reads as 1,
        // so older players are not reported.
        if (!isInitialized || Data.CountFriendsAddedPWFLobby++ > 0)
            return;
        // CountVisit has already raised this number, so a friend added on the first visit is
        // reported with 1.
        Log("PWFLobby_FriendAdded", ("VisitNumber", Data.CountVisitsPWFLobby));
        if (RunningData.FirstVisitPWFPanelIsActive)
            Log("PWFLobby_FriendAddedFirstVisit");
    }

    public void OnInputProfileDataScreen_Completed(int changedCount, bool nameChanged, bool flagChanged, bool portraitChanged)
    {
        List<(string, object)> parameters = [("ChangedCount", changedCount)];
        foreach (var (name, hasChanged) in new[] { ("Name", nameChanged), ("Flag", flagChanged), ("Portrait", portraitChanged) })
        {
            // What did not change is left out instead of sent as 0. A new name and flag give
            // ChangedCount, Name and Flag, but no Portrait.
            if (hasChanged)
                parameters.Add((name, 1));
        }
        Log("InputProfileScreen_Completed", [.. parameters]);
    }

    public void OnAccountAttachedManually(string type, string location) => LogAt("AccountAttached_" + type, location);
    public void OnResetPasswordEmailSent() => Log("ResetPWEmailSent");

    public void OnCheckUploadedTextureFailed(string reason)
    {
        Log("PortraitCheckFailed", ("Reason", reason));
        // The reason goes out twice, as a parameter above and within the name here, so each reason
        // also has a count of its own.
        Log("PurifyFail_" + reason);
    }

    public void OnReceivedGiftViaGiftCode(string giftCode) => Log("GiftCode_Gift_Received", ("Code", giftCode));

    public void OnGDPRConsentResult(bool result, string location) =>
        Log("GDPRConsent", ("Location", location), ("Result", result ? "Accepted" : "Declined"));

    public void OnGaveLocationPermission(bool granted) => Log("GaveLocationPermission", ("Result", granted ? "Granted" : "Denied"));

    /// <summary>For those who count logins by their kind; nobody does.</summary>
    public static void OnFirstLoginDone(string loginType) { }
}
