using Brinewake.Server.Content;
using Brinewake.Server.Players;

namespace Brinewake.Server.Economy;

/// <summary>A player's money.</summary>
static class Purse
{
    const string BatchOfFinds = "unprocupbs";

    extension(Player player)
    {
        public Dictionary<string, Balance> Balances => Balance.OfAll(player.Record);

        public void Earn(string currency, long amount) =>
            player.Record.Currencies[currency] = player.Record.Currencies.GetValueOrDefault(currency) + amount;

        /// <summary>Takes all of it, or nothing when he has less.</summary>
        public bool Spend(string currency, long amount)
        {
            if (player.Record.Currencies.GetValueOrDefault(currency) < amount)
                return false;
            player.Earn(currency, -amount);
            return true;
        }

        /// <summary>The same as an answer.</summary>
        public Spent Pay(string currency, long price)
        {
            var isPaid = player.Spend(currency, price);
            return new Spent(isPaid ? price : 0, player.Balances);
        }

        public Sale Buy(string currency, long price) =>
            player.Pay(currency, price) is { Consumed: > 0 } spent ? new Sale(null, spent.Consumed, spent.CurrencyMap) : new Sale("Not enough currency");

        /// <summary>Pays what can only be earned once; false when that has happened before.</summary>
        public bool EarnOnce(string award, string currency, long amount)
        {
            if (!player.Record.Awards.Add(award))
                return false;
            player.Earn(currency, amount);
            return true;
        }

        /// <summary>
        /// Adds the universal blueprints that he has found in matches, as far as so many can be found in the time, and his experience. Of that
        /// nothing gets lost: what would have taken longer waits.
        /// </summary>
        public async Task TakeFinds(Finds finds, ContentFiles content)
        {
            if (finds is { Unprocupbs: not > 0, GainedXp: not > 0 })
                return;
            if (finds.UnprocupbsId is { } batch)
            {
                if (batch.Length > Protocol.LongestId)
                    throw new FormatException("The id of the finds is too long.");
                if (await player.HasBooked(batch, BatchOfFinds))
                    return;
                player.Book(BatchOfFinds, batch);
            }
            var awards = content.Read<Awards>("awards");
            (var found, player.Record.FindsTakeUntil) = awards.Finds.Take(finds.Unprocupbs ?? 0, player.Record.FindsTakeUntil, player.Now);
            if (found > 0)
                player.Earn(CurrencyId.FreeBlueprints, found);
            await player.GainExperience(finds.GainedXp ?? 0, awards.Experience);
        }
    }
}
