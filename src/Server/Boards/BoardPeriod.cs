namespace Brinewake.Server.Boards;

/// <summary>How long a board runs before it begins anew.</summary>
enum BoardPeriod
{
    Always,
    Week,
    Month,
    Season,

    /// <summary>A division is made for one week, which its number tells.</summary>
    Division,
}
