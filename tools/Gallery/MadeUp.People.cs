/*
 * Makes up the people whom the other screens show. ListedFriends builds new records in the
 * server's form on each call, and Friends converts them for the game. Opponent takes one of these
 * friends and adds a public profile from Details and a career. Other code picks friends by
 * position or by id, so reordering or renaming them changes those scenes.
 */
namespace Brinewake.Gallery;

public static partial class MadeUp
{
    /// <summary>Some friends, of whom a few are there.</summary>
    public static List<HumanPlayerData> Friends() => FriendsList.ConvertToHumanPlayerData(ListedFriends());

    /// <summary>The same as the server lists them.</summary>
    public static List<Record> ListedFriends()
    {
        (string Name, string Country, int Face, UserOnlineStatus Status, double HoursAway)[] friends =
        [
            ("Admiral Vale", "GB", 3, UserOnlineStatus.Online, 0), ("Marisol", "ES", 12, UserOnlineStatus.Playing, 0),
            ("Kapitän Nemo", "DE", 7, UserOnlineStatus.Online, 0), ("Tern", "FR", 18, UserOnlineStatus.PlayingSinglePlayer, 0),
            ("Щука", "RU", 21, UserOnlineStatus.Offline, 2.2), ("Old Salt", "US", 31, UserOnlineStatus.Online, 0),
            ("Bosun Pip", "FR", 44, UserOnlineStatus.Offline, 15 * 24),
            ("<b>Sir</b> Reginald of the Seven Seas and Beyond", "GB", 25, UserOnlineStatus.Offline, 70 * 24),
            ("Player 2851188015", "", 0, UserOnlineStatus.Offline, 0),
        ];
        // The name doubles as the id. Figures grow with the index: the fourth friend has 400 * 9 =
        // 3600 xp. Zero hours away gives a last visit of 0, even for the last friend, who is
        // offline, so an unknown time is covered as well.
        return [.. friends.Select(static (friend, index) => new Record
        {
            ["playerId"] = friend.Name, ["name"] = friend.Name, ["online"] = friend.Status != UserOnlineStatus.Offline,
            ["activity"] = new Record { ["onlineStatus"] = (long)friend.Status },
            ["summaryFriendData"] = new Record
            {
                ["cc"] = friend.Country, ["xp"] = 400L * index * index, ["at"] = (long)(AvatarType.PortraitPerson_1 + friend.Face),
                ["d_f"] = index % 3 == 1 ? 3L * index : 0, ["d_of"] = index % 4 == 2 ? (long)index : 0,
                ["lastOnline"] = friend.HoursAway > 0 ? Host.Current.Clock.Now.UtcDateTime.AddHours(-friend.HoursAway).Ticks : 0L,
            },
        })];
    }

    /// <summary>Somebody with a record that one can look at.</summary>
    public static DetailedPlayerData Opponent()
    {
        // The cast holds only if the conversion yields detailed players. The second friend's
        // country is "ES", as in Details.
        var player = (DetailedPlayerData)Friends()[1];
        // Comes before Statistics is read, since the line below takes it as not null. Details
        // brings an empty "stats1" and five medals, the fifth to the ninth of Medals.
        player.FromBaasDictionary(Details());
        var record = player.Statistics!;
        (record.QuickMatch.Wins, record.QuickMatch.Losses) = (212, 180);
        (record.BattleRatedMatch.Wins, record.BattleRatedMatch.Losses) = (31, 44);
        var quick = record.QuickMatch;
        (quick.Hits, quick.Misses, quick.TotalScore, quick.BestScore) = (9_412, 14_007, 812_400, 6_120);
        // Must follow the wins and losses above: the sums are taken as they stand now, and later
        // changes would not reach this record.
        player.ShortStatistics = new Record { ["gw"] = (long)record.GamesWon, ["gl"] = (long)record.GamesLost };
        return player;
    }

    /// <summary>What the server tells of somebody else.</summary>
    public static Record Details() => new()
    {
        ["profile_pub"] = new Record { ["p_exp"] = 18_400L, ["p_cc"] = "ES", ["medals"] = Medals()[4..9].ToDictionaryList() },
        ["stats1"] = new Record(),
    };
}
