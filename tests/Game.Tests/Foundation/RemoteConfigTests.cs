using System.Text;

namespace Quarvel.Corvane.Tests.Foundation;

public sealed class RemoteConfigTests : GameTest
{
    [Fact]
    public void Settings_fetched_in_this_run_replace_the_defaults()
    {
        RemoteConfigManager.ApplyRemoteSettings(ConfigOrigin.Remote, new Record
        {
            ["MaxFriendSearchEntries"] = 25L, ["GlobalChatDisabled"] = "true", ["RoomServiceBadPing"] = 450.5, ["SyncTimeout"] = "12",
            ["TranslatorVersion"] = "new", ["MaxOfflineScores"] = 5L, ["BackendTimeouts"] = """{"timeouts":[10,"20",30]}""",
        });
        Assert.Equal(
            (25, true, 450.5f, 12, 2),
            (RemoteConfigManager.MaxFriendSearchEntries, RemoteConfigManager.GlobalChatDisabled, RemoteConfigManager.RoomServiceBadPing,
                Constants.SyncTimeout, RemoteConfigManager.TranslatorVersion));
        Assert.Equal([10, 20, 30], RemoteConfigManager.PacketTimeouts);
        Assert.Contains(Said, static line => line.Contains("TranslatorVersion is not readable", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(ConfigOrigin.Default)]
    [InlineData(ConfigOrigin.Cached)]
    public void Settings_of_an_earlier_run_change_nothing(ConfigOrigin origin)
    {
        RemoteConfigManager.ApplyRemoteSettings(origin, new Record { ["MaxFriendSearchEntries"] = 25L });
        Assert.Equal(10, RemoteConfigManager.MaxFriendSearchEntries);
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{"timeouts":5}""")]
    [InlineData("""{"timeouts":["soon"]}""")]
    [InlineData("timeouts")]
    public void Time_limits_that_are_no_list_of_numbers_are_left_out(string timeouts)
    {
        RemoteConfigManager.ApplyRemoteSettings(ConfigOrigin.Remote, new Record { ["BackendTimeouts"] = timeouts });
        Assert.Null(RemoteConfigManager.PacketTimeouts);
    }

    [Theory]
    [InlineData("""{"MaxFriendSearchEntries":25}""", 25)]
    [InlineData("<html>", 10)]
    public void The_service_is_asked_when_there_is_one(string answer, int expected)
    {
        RemoteConfigManager.Fetch();
        using var service = new WebServer(new() { ["settings"] = Encoding.UTF8.GetBytes(answer) });
        Constants.RemoteConfigURL = service.Address + "settings";
        RemoteConfigManager.Fetch();
        StepWhileWorking(() => Said.Count > 0);
        Assert.Equal(expected, RemoteConfigManager.MaxFriendSearchEntries);
    }
}
