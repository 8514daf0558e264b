using Orleans.Concurrency;

namespace Brinewake.Server.Brackets;

/// <summary>A tournament, as the rooms of its games know it.</summary>
public interface IBracket : IGrainWithStringKey
{
    /// <summary>A game could not begin for so long. Who holds it up for too long has lost it.</summary>
    /// <param name="awaited">Who is to blame; nobody when the room can't tell.</param>
    /// <param name="isAbsent">Whether he was not even in the room.</param>
    [OneWay]
    Task NoteDelay(int round, int game, string? awaited, TimeSpan delay, bool isAbsent);

    /// <summary>This player has come to their room, which the other one has not opened. He tries again and again.</summary>
    [OneWay]
    Task NoteKnock(int round, int game, string player);
}
