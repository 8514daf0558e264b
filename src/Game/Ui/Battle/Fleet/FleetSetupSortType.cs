namespace Quarvel.Corvane.Interface;

/// <summary>How the saved fleets are sorted; favourites always come first. The numbers are stored.</summary>
public enum FleetSetupSortType
{
    None = 0,
    WinRate = 1,
    TotalGames = 2,
    Name = 3,
}
