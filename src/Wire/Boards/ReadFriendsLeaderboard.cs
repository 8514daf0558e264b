namespace Brinewake.Wire;

/// <summary>Asks for the rows of the player and his friends, who are ranked among themselves.</summary>
public sealed record ReadFriendsLeaderboard(string LeaderboardId) : ICall<LeaderboardRows>
{
    public static string Name => "leaderboard/friends";
}
