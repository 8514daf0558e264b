using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>How far the player has come. A game that is ahead of what the server knows asks again later.</summary>
static class Reached
{
    /// <summary>Nobody plays so much.</summary>
    const long MostExperience = 1_000_000_000;

    extension(Player player)
    {
        public async Task<long> ReadExperience(ContentFiles content)
        {
            await player.GainExperience(0, content.Read<Awards>("awards").Experience);
            return player.Record.Experience!.Value;
        }

        internal async Task GainExperience(long gained, Pace pace)
        {
            var record = player.Record;
            record.Experience ??= await player.ReadToldExperience();
            record.WaitingExperience = Math.Clamp(record.WaitingExperience + Math.Clamp(gained, 0, MostExperience), 0, MostExperience);
            if (record.WaitingExperience == 0)
                return;
            (var taken, record.ExperienceTakesUntil) = pace.Take(record.WaitingExperience, record.ExperienceTakesUntil, player.Now);
            record.WaitingExperience -= taken;
            record.Experience += taken;
        }

        /// <summary>Accounts that are older than this count keep what their games have told.</summary>
        async Task<long> ReadToldExperience() => await player.ReadDocument("PublicPlayerData") is { } text
            ? Math.Clamp(new RecordReader(Json.AsRecord(Json.Read(text))).Part("profile_pub").Long("p_exp", 0), 0, MostExperience) : 0;
    }

    public static void Demand(bool isReached)
    {
        if (!isReached)
            throw new Refusal(StatusCodes.Status409Conflict, Reason.NotReached, "You are not there yet.");
    }
}
