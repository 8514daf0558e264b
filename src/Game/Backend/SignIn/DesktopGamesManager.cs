namespace Quarvel.Corvane;

/// <summary>
/// A desktop has no players of its own, so the first login is an anonymous one. It counts as connected all the same: achievements are
/// kept by the game itself, which also shows them.
/// </summary>
public sealed class DesktopGamesManager : SGNManager
{
    /// <summary>Asked to show the list of achievements.</summary>
    public static event Action? On_OpenAchievements;

    public DesktopGamesManager() => HasService = true;

    public override void OpenAchievements() => On_OpenAchievements?.Invoke();
}
