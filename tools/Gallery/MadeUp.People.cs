namespace Brinewake.Gallery;

public static partial class MadeUp
{
    /// <summary>Some of them are there.</summary>
    public static List<HumanPlayerData> Friends()
    {
        (string Name, string Country, int Face, UserOnlineStatus Status, double HoursAway)[] friends =
        [
            ("Admiral Vale", "GB", 3, UserOnlineStatus.Online, 0), ("Marisol", "ES", 12, UserOnlineStatus.Playing, 0),
            ("Kapitän Nemo", "DE", 7, UserOnlineStatus.Online, 0), ("Tern", "FR", 18, UserOnlineStatus.PlayingSinglePlayer, 0),
            ("Щука", "RU", 21, UserOnlineStatus.Offline, 2.2), ("Old Salt", "US", 31, UserOnlineStatus.Online, 0),
            ("Bosun Pip", "FR", 44, UserOnlineStatus.Offline, 15 * 24), ("<b>Sir</b> Reginald of the Seven Seas and Beyond", "GB", 25, UserOnlineStatus.Offline, 70 * 24),
            ("Player 2851188015", "", 0, UserOnlineStatus.Offline, 0),
        ];
        return [.. friends.Select(static (friend, index) => new HumanPlayerData
        {
            Id = friend.Name, Name = friend.Name, CountryFlag = friend.Country, Avatar = new Avatar(AvatarType.PortraitPerson_1 + friend.Face),
            ExperiencePoints = 400 * index * index, OnlineStatus = friend.Status,
            LastOnline = friend.HoursAway > 0 ? Host.Current.Clock.Now.AddHours(-friend.HoursAway) : null,
        })];
    }
}
