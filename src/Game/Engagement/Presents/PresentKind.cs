namespace Quarvel.Corvane.UserEvents;

/// <summary>What a present tells of. They are shown in this order. Their names are stored.</summary>
public enum PresentKind
{
    /// <summary>A welcome for whoever knows the first version of the game.</summary>
    Veteran,
    Season,
    Promotion,
    Tickets,
    Tournament,
    Championship,
    RatedWeek,
    RatedSeason,
    Milestone,

    /// <summary>Lies with the server until it is opened.</summary>
    Gift,
}
