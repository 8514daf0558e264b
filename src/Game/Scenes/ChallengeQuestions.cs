namespace Quarvel.Corvane.Interface;

/// <summary>
/// Asks the player about each challenge that has passed <see cref="GlobalChatManager.HandleChallengeInvitationReceived"/>, in the menu and in a
/// match against the computer.
/// </summary>
public sealed class ChallengeQuestions : Component
{
    readonly Dictionary<string, WindowData> asked = [];

    protected override void Created()
    {
        GlobalChatManager.OnChallengeInvitationReceived += Ask;
        GlobalChatManager.OnReceivedChallengeOver += TakeBack;
    }

    protected override void Destroyed()
    {
        GlobalChatManager.OnChallengeInvitationReceived -= Ask;
        GlobalChatManager.OnReceivedChallengeOver -= TakeBack;
        if (!Host.Current.IsQuitting)
            asked.Keys.ToList().ForEach(Refuse);
    }

    void Ask(ChatMessage challenge)
    {
        var chat = GlobalChatManager.Instance;
        if (challenge.PlayerData is not { Id: { } challenger } player || chat.HasReceivedChallenge(challenger))
            return;
        chat.AddReceivedChallenge(challenge);
        var name = new RichText(ColorPalette.SecondColorTagged(Markup.Escape(player.Name)));
        asked[challenger] = TextWindow.ShowWindow(
            Texts.Of("Social/Challenge"), Texts.Of("Social/{name} challenges you! Accept?", ("name", name)),
            [
                new(Texts.Of("Windows/No"), () => Refuse(challenger), isClose: true),
                new(Texts.Of("Windows/Yes"), () => chat.SendChallengeInvitationAcception(challenger)),
            ], priority: WindowPriority.Alert);
        asked[challenger].LockBackground();
    }

    /// <summary>Whoever goes to another scene without an answer does not want to play either.</summary>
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
    }
}
