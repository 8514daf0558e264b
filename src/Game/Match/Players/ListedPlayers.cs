namespace Quarvel.Corvane;

/// <summary>Players as the server lists them, for the screens.</summary>
public static class ListedPlayers
{
    extension(FriendsList)
    {
        /// <summary>
        /// Friends and found players in the order of the list, as <see cref="DetailedPlayerData"/> whose details are still to be fetched. A
        /// damaged summary costs its owner his looks, and nobody the list.
        /// </summary>
        public static List<HumanPlayerData> ConvertToHumanPlayerData(List<Record> players) => players.ConvertAll(Convert);
    }

    static HumanPlayerData Convert(Record listed)
    {
        var entry = new RecordReader(listed);
        var player = new DetailedPlayerData();
        if (entry.Record("summaryFriendData") is { } summary)
            player = entry.Read("summaryFriendData", player, _ => ReadSummary(summary)) ?? player;
        player.Id = entry.Text("playerId") ?? entry.Text("profileId") ?? player.Id;
        player.Name = entry.Text("name") ?? entry.Text("profileName") ?? player.Name;
        if (player.Avatar is { IsFetched: true, ImageUrl: null or "" } portrait)
            player.Avatar = new Avatar(portrait.AvatarType, entry.Text("pictureUrl"), portrait.InternalId);
        player.OnlineStatus = ReadStatus(entry);
        return player;
    }

    static DetailedPlayerData ReadSummary(Record summary)
    {
        var player = new DetailedPlayerData();
        player.FromDictionary(summary);
        if (new RecordReader(summary).Long("lastOnline", 0) is > 0 and var ticks && ticks <= DateTime.MaxValue.Ticks)
            player.LastOnline = new DateTimeOffset(ticks, TimeSpan.Zero);
        return player;
    }

    /// <summary>What he says of himself goes before what the server sees.</summary>
    internal static UserOnlineStatus ReadStatus(RecordReader entry)
    {
        if (!entry.Bool("online", false))
            return UserOnlineStatus.Offline;
        return (UserOnlineStatus)entry.Part("activity").Int("onlineStatus", (int)UserOnlineStatus.Online);
    }
}
