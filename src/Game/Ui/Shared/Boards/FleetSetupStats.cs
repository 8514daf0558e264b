namespace Quarvel.Corvane.Interface;

/// <summary>How a placement has fared that the player has saved.</summary>
static class FleetSetupStats
{
    public static string Tell(FleetSetup saved) => saved.GamesTotal == 0
        ? Texts.Of("Windows/Never sailed") : TellMatches(saved) + "\n" + QVHelper.GetPercentFormat(saved.WinRate * 100, "N2");

    /// <summary>The same in figures, for a list.</summary>
    public static string TellShort(FleetSetup saved) => saved.GamesTotal == 0 ? Texts.Of("Windows/Never sailed")
        : $"{Texts.Of("{won} : {lost}", ("won", saved.Wins), ("lost", saved.Losses))}   {QVHelper.GetPercentFormat(saved.WinRate * 100, "N0")}";

    public static string TellMatches(FleetSetup saved) => Texts.Of("{won} won, {lost} lost", ("won", saved.Wins), ("lost", saved.Losses));
}
