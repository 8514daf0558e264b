namespace Brinewake.Server.Players;

static class Balances
{
    extension(Balance)
    {
        public static Dictionary<string, Balance> OfAll(PlayerRecord record) =>
            record.Currencies.ToDictionary(static entry => entry.Key, static entry => new Balance(entry.Value));
    }
}
