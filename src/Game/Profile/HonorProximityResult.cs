namespace Quarvel.Corvane;

/// <summary>How close a player is to the next lower state of honor.</summary>
public sealed class HonorProximityResult
{
    public HonorProximityResult(int finishedGames, int unfinishedGames, int surrenderedGames)
    {
        var total = finishedGames + unfinishedGames + surrenderedGames;
        CurrentHonorRate = Honor.GetHonorRate(finishedGames, surrenderedGames, total);
        var state = Honor.GetHonorState(CurrentHonorRate, showUndefined: true);
        var distance = CurrentHonorRate - state switch
        {
            HonorState.MostHonorable => Honor.TresholdMostHonorable,
            HonorState.Honorable => Honor.TresholdHonorable,
            HonorState.Dishonorable => Honor.TresholdDishonorable,
            _ => 0,
        };
        GamesToLowerState = total > 0 ? (int)(distance * 0.01f * total) : 0;
        Warning = distance < 1 ? state switch
        {
            HonorState.Honorable => HonorProximityWarning.NearDishonored,
            HonorState.Dishonorable => HonorProximityWarning.NearVeryDishonorable,
            _ => HonorProximityWarning.None,
        } : HonorProximityWarning.None;
    }

    public HonorProximityWarning Warning { get; }
    public int GamesToLowerState { get; }

    /// <summary>In percent.</summary>
    public float CurrentHonorRate { get; }
    public bool HasWarning => Warning != HonorProximityWarning.None;

    public string GetLocalizedWarning() => HasWarning
        ? Texts.Of("Social/you are about to become {honor}", ("honor", Texts.Of(HonorLooks.TermOf(
            Warning == HonorProximityWarning.NearDishonored ? HonorState.Dishonorable : HonorState.MostDishonorable))))
        : "";
}
