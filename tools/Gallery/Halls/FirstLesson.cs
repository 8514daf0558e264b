/*
 * Replaces the tutorial manager, starts the lesson with its opening question hidden, and loads the
 * game until a step is there, so Lesson itself has nothing left to do.
 */
namespace Brinewake.Gallery.Halls;

/// <summary>The first match of a newcomer, who has said yes to his lesson.</summary>
public sealed class FirstLesson : Hall
{
    internal override IEnumerator<Wait> Enter()
    {
        TutorialManager.Existing?.Owner.Destroy();
        _ = TutorialManager.Instance;
        TutorialManager.ArmTutorial();
        // The flag is static and is set back after the call, or it would stay up for later
        // screens.
        RemoteConfigManager.HideStartTutorialWindow = true;
        TutorialManager.HandleShowTutorial(static () => { }, static _ => { }, static (_, _) => { });
        RemoteConfigManager.HideStartTutorialWindow = false;
        yield return Load(GameSetup.GameScene);
        yield return Wait.Until(static () => TutorialManager.Step is not null);
    }

    public void Lesson() { }
}
