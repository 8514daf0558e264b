using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>How far the player has come, as far as the server knows. A game that is ahead of it asks again later.</summary>
static class Reached
{
    extension(Player player)
    {
        // Waits for leaderboards: the server can reckon it itself once it hears of the matches that were played without it
        public async Task<long> ReadExperience() => await player.ReadDocument("PublicPlayerData") is { } text
            ? new RecordReader(Json.AsRecord(Json.Read(text))).Part("profile_pub").Long("p_exp", 0) : 0;
    }

    public static void Demand(bool isReached)
    {
        if (!isReached)
            throw new Refusal(StatusCodes.Status409Conflict, Reason.NotReached, "You are not there yet.");
    }
}
