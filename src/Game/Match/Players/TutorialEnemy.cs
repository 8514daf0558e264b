namespace Quarvel.Corvane;

/// <summary>The patient opponent of the first lesson.</summary>
public sealed class TutorialEnemy : DefaultEnemy
{
    public TutorialEnemy()
    {
        difficulty = Difficulty.Easy;
        ai = new AIEasy();
        Name = QVHelper.GetLocalizedString("Easy AI", null);
        FleetSetup = FleetSetup.StandardTutorial();
        if (!Options.GameOptions.enableForceBlueprintLook)
            Paint("P1_V4");
        Avatar = new Avatar(AvatarType.PortraitComic_1);
        EmblemId = 0;
    }

    public TutorialEnemy(Record dict) : this() => FromDictionary(dict);
}
