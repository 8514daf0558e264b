namespace Quarvel.Corvane.Interface;

/// <summary>
/// In a match against the computer nobody talks. There the chat holds the challenges of others, which would otherwise cover both boards.
/// </summary>
public sealed partial class ChatView
{
    /// <summary>Whether a match against the computer has something to show here.</summary>
    public static bool HasChallenges => Challenges.Count > 0;

    static IReadOnlyList<ChatMessage> Challenges => ChatClient.Instance is null && GameStateManager.IsAvailable && GlobalChatManager.IsAvailable
        ? GlobalChatManager.Instance.ReceivedChallenges : [];

    bool IsWide => Owner.Element!.Size is var size && size.X > size.Y;

    /// <summary>
    /// Somebody wants to play with a player who fights the computer. On a wide screen he reads it at once, on a high one above the button of
    /// the chat.
    /// </summary>
    public static void OnReceivedForwardedChallengeInvitation(ChatMessage invitation)
    {
        if (instance.Alive() is not { } view)
            return;
        if (view.IsWide || IsVisible || !ChatButton.OnReceivedForwardedChallengeInvitation(invitation))
            view.ShowChallenges();
    }

    /// <summary>A button that the player has not pressed yet would have led to them.</summary>
    internal static void ShowUnreadChallenges()
    {
        if (!IsOffered && instance.Alive() is { IsWide: true } view)
            view.ShowChallenges();
    }

    void OnChallengeOver(string challenger)
    {
        if (sheet.Active && !IsOffered)
            ShowChallenges();
    }

    void ShowChallenges()
    {
        if (!HasChallenges || (isUnderFire && IsWide))
            PopOut();
        else if (sheet.Active)
            ShowTalk();
        else
            PopIn();
    }
}
