namespace Quarvel.Corvane.Interface;

/// <summary>The pages of the results, in the order in which they are told.</summary>
public enum ResultsPage
{
    Summary = 1,
    FoundBlueprints = 2,
    ShipExperience = 3,
    FinalView = 4,
}
