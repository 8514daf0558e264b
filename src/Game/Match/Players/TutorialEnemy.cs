/*
 * Sets up an easy computer opponent with a fixed name, fleet, portrait and emblem.
 */
namespace Quarvel.Corvane;

/// <summary>The patient opponent of the first lesson.</summary>
public sealed class TutorialEnemy : DefaultEnemy
{
    public TutorialEnemy()
    {
        Difficulty = Difficulty.Easy;
        Ai = new AIEasy();
        Name = NameOf(Difficulty);
        FleetSetup = FleetSetup.StandardTutorial();
        if (!Options.GameOptions.EnableForceBlueprintLook)
            Paint("P1_V4");
        Avatar = new Avatar(AvatarType.PortraitComic_1);
        EmblemId = 0;
    }

    /// <summary>
    /// The defaults are set first, so that the record is read over them.
    /// </summary>
    public TutorialEnemy(Record dict) : this() => FromDictionary(dict);
}
