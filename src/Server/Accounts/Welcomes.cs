using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Rooms;
using Brinewake.Server.Talk;

namespace Brinewake.Server.Accounts;

static class Welcomes
{
    extension(Welcome)
    {
        public static Welcome Of(string player, PlayerRecord record, ContentFiles content) => new(player)
        {
            CreatedAt = record.CreatedAt,
            EmailAddress = record.Identities.GetValueOrDefault(nameof(IdentityKind.Email)),
            PlayerName = record.Name,
            PictureUrl = record.PictureUrl,
            CountryCode = record.CountryCode,
            // Whoever was never paid must hear that, too: else his game asks for nothing.
            Statistics = new(record.Statistics)
            {
                [PlayerRecord.ClaimedRank] = record.Statistics.GetValueOrDefault(PlayerRecord.ClaimedRank, 1),
                [Developers.Statistic] = content.IsDeveloper(player) ? Developers.Role : 0,
                ["animatedEmojis"] = 1, // nobody has to earn them
            },
            Currency = Balance.OfAll(record),
            Attributes = record.Attributes,
            Identities = record.Identities,
            News = [.. content.Read<List<PublishedNews>>("news").Select(static news => new PublishedNews.Sent(news))],
            Constants = content.Read<Record>("constants"),
            PlayerIsBanned = content.IsBanned(player) ? 1 : 0,
        };
    }
}
