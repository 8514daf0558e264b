namespace Quarvel.Corvane.Interface;

/// <summary>The computer's levels, for a game without a choice of rules.</summary>
public sealed class DifficultyPage : MenuPage
{
    protected override void Build()
    {
        var list = BuildList("OPPONENT");
        Kit.LargeButton(list, "EASY", () => Choose(Difficulty.Easy), "DiffExplanationEASY");
        if (FUFHandler.ShowMediumButton)
            Kit.LargeButton(list, "NORMAL", () => Choose(Difficulty.Medium), "DiffExplanationNORMAL");
        if (FUFHandler.ShowHardButton)
            Kit.LargeButton(list, "HARD", () => Choose(Difficulty.Hard), "DiffExplanationHARD");
    }

    protected override void Init() => FleetSetupPanel.FleetSetupPanelType = FleetSetupPanelType.SinglePlayer;

    static void Choose(Difficulty level)
    {
        Profile.SetCurrentDifficulty(level);
        StartInterfaceManager.OpenPanel<FleetSetupPanel>();
    }
}
