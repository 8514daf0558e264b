namespace Quarvel.Corvane.UserEvents;

/// <summary>What a present tells of. They are shown in this order. Their names are stored.</summary>
public enum PresentKind
{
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
