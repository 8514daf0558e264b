using Brinewake.Server.Players;
using Orleans.Concurrency;

namespace Brinewake.Server.Tournaments;

/// <summary>
/// One knockout tournament. It asks the rooms how games have ended, and tells its players what has changed. All answers are a
/// <see cref="TournamentState"/>. It calls no player, so his scripts may wait for it.
/// </summary>
public interface ITournament : IGrainWithStringKey
{
    Task<Reply> Begin(TournamentPlan plan);

    /// <summary>Refused for whoever is none of its players.</summary>
    Task<Reply> Show(string player);

    Task<Reply> Take(ToldResult report);

    /// <summary>Lets the opponent of this player pass.</summary>
    /// <param name="seen">The game that is meant, as far as it was told: he may have won it meanwhile.</param>
    Task<Reply> Kick(string by, string player, (int Round, int Game)? seen);

    /// <param name="isGone">Whether his account ends, and nobody asks whether he may leave.</param>
    Task<Reply> GiveUp(string player, bool isGone = false);

    /// <summary>Decides what is due, and ends when nobody has played for a week.</summary>
    [OneWay]
    Task Wake();
}
