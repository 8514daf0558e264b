namespace Quarvel.Corvane.Interface;

/// <summary>
/// Asks the player about each challenge that has passed <see cref="GlobalChatManager.HandleChallengeInvitationReceived"/>: in the menu by a window,
/// in a match against the computer through <see cref="ChatView"/>.
/// </summary>
// Waits for the chat: challenges
public sealed class ChallengeQuestions : Component;
