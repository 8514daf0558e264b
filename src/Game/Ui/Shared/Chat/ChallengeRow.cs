namespace Quarvel.Corvane.Interface;

/// <summary>Somebody wants to play, and the player's two answers.</summary>
static class ChallengeRow
{
    public static void Make(SceneObject row, ChatMessage challenge, Action? answered = null)
    {
        Kit.DressEntry(row);
        var name = RichText.Marked(challenge.PlayerData?.Name);
        var parts = Kit.Column(row, "Challenge").Sized(0, share: 1);
        Kit.Text(parts, text: Texts.Of("Social/{name} challenges you! Accept?", ("name", name)), name: "Question");
        var answers = Kit.Row(parts, "Answers", Look.ButtonHeight);
        Kit.SecondaryButton(answers, "Windows/No", () => Answer(GlobalChatManager.Instance.SendChallengeInvitationDecline), name: "Decline");
        Kit.SecondaryButton(answers, "Windows/Yes", () => Answer(GlobalChatManager.Instance.SendChallengeInvitationAcception), name: "Accept");

        void Answer(Action<string> send)
        {
            var challenger = challenge.PlayerData!.Id!;
            answered?.Invoke();
            send(challenger);
            GlobalChatManager.Instance.RemoveReceivedMessage(challenger);
        }
    }
}
