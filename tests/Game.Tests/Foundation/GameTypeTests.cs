namespace Quarvel.Corvane.Tests.Foundation;

public sealed class GameTypeTests
{
    [Fact]
    public void Each_way_to_play_is_of_one_kind()
    {
        foreach (var type in Enum.GetValues<GameType>().Except([GameType.None]))
            Assert.True(new[] { type.IsOnOneDevice, type.IsNearby, type.IsAgainstStranger, type.IsBetweenFriends }
                .Count(static isOne => isOne) == 1, $"{type}");
    }
}
