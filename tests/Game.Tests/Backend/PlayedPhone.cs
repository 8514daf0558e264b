/*
 * Plays the phone's game service for tests, with the player, the delays and the proof set at
 * creation. Sign-in and proof answer through callbacks, and delays run on the manager's instance,
 * so an SGNManager must exist before a delayed call. Achievements and scores are accepted and
 * dropped.
 */
namespace Quarvel.Corvane.Tests.Backend;

/// <summary>A phone whose player is known at once, or after some seconds.</summary>
public sealed class PlayedPhone : IPhoneGames
{
    Action<string>? revoked;

    public string? Id { get; init; } = "4711";
    public string? NewerId { get; init; }
    public double SecondsToTell { get; init; }

    /// <summary>0 stands for never.</summary>
    public double SecondsToProve { get; init; }

    public void SignIn(PhoneQuestion question, Action<PhonePlayer> onAnswer)
    {
        // Without a delay the answer comes inside the call itself, before SignIn returns.
        if (SecondsToTell > 0)
            SGNManager.Instance.After(SecondsToTell, Tell);
        else
            Tell();

        void Tell() => onAnswer(new PhonePlayer(Id) { NewerId = NewerId, Name = "Ida", Token = $"proof of {Id}" });
    }

    public void FetchProof(Action<string?> onAnswer)
    {
        // With 0 the callback is not called at all, which lets a test reach the caller's time
        // limit. A newer id adds a second proof to the text.
        if (SecondsToProve > 0)
            SGNManager.Instance.After(SecondsToProve, () => onAnswer(NewerId is null ? $"proof of {Id}" : $"proof of {Id}, proof of {NewerId}"));
    }

    public void Examine(string playerId, Action<PhonePermission> onAnswer) => onAnswer(PhonePermission.Granted);
    public void OnRevoked(Action<string> revoked) => this.revoked = revoked;
    public void Revoke() => revoked?.Invoke("The player wants it so.");
    public void ReportAchievement(AchievementType achievement, float percent) { }
    public void ReportSteps(AchievementType achievement, int currentSteps, int totalSteps) { }
    public void ShowAchievements() { }
    public void PostScore(long score) { }
    public void ShowLeaderboard() { }
}
