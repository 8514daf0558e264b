namespace Quarvel.Corvane.Interface;

/// <summary>
/// Asks the player about each challenge that has passed <see cref="GlobalChatManager.HandleChallengeInvitationReceived"/>: in the menu at once,
/// in a match against the computer beside his boards.
/// </summary>
public sealed class ChallengeQuestions : Component
{
    readonly Dictionary<string, WindowData> asked = [];

    protected override void Created()
    {
        GlobalChatManager.OnChallengeInvitationReceived += Ask;
        GlobalChatManager.OnReceivedChallengeOver += TakeBack;
    }

    /// <summary>Whoever goes to another scene without an answer does not want to play either.</summary>
    protected override void Destroyed()
    {
        GlobalChatManager.OnChallengeInvitationReceived -= Ask;
        GlobalChatManager.OnReceivedChallengeOver -= TakeBack;
        if (Host.Current.IsQuitting || !GlobalChatManager.IsAvailable)
            return;
        foreach (var challenge in GlobalChatManager.Instance.ReceivedChallenges)
            Refuse(challenge.PlayerData!.Id!);
    }

    void Ask(ChatMessage challenge)
    {
        var chat = GlobalChatManager.Instance;
        if (challenge.PlayerData is not { Id: { } challenger } player || chat.HasReceivedChallenge(challenger))
            return;
        chat.AddReceivedChallenge(challenge);
        PushNotifications.ShowChallenge(challenge);
        if (MatchInterface.Existing is { } match)
        {
            match.ShowChatButton(true);
            ChatView.OnReceivedForwardedChallengeInvitation(challenge);
            return;
        }
        var name = RichText.Marked(player.Name);
        // A question that takes the place of another one, or of a form, gets the click or the Enter that was meant for that.
        var isAnswering = asked.Count > 0 || (WindowManager.WindowIsVisible && Host.Current.Keys.Focus.Alive() is not null);
        asked[challenger] = TextWindow.ShowWindow(
            Texts.Of("Social/Challenge"), Texts.Of("Social/{name} challenges you! Accept?", ("name", name)),
            [
                new(Texts.Of("Windows/No"), () => Refuse(challenger), isClose: true),
                new(Texts.Of("Windows/Yes"), () => chat.SendChallengeInvitationAcception(challenger)),
            ], priority: isAnswering ? WindowPriority.Next : WindowPriority.Alert);
        asked[challenger].LockBackground();
    }

    static void Refuse(string challenger)
    {
        if (!GlobalChatManager.IsAvailable || !GlobalChatManager.Instance.HasReceivedChallenge(challenger))
            return;
        GlobalChatManager.Instance.RemoveReceivedMessage(challenger);
        GlobalChatManager.Instance.SendChallengeInvitationDecline(challenger);
    }

    void TakeBack(string challenger)
    {
        if (asked.Remove(challenger, out var question))
            WindowManager.TakeBack(question);
        else
            MatchInterface.Existing?.ShowChatButton(true); // which looks whether there is anything left to read
    }
}
