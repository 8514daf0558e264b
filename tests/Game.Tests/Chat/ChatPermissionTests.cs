/*
 * Checks which kind of chat two players may use and which hint explains it. Meet sets up a
 * connection and a game with both players' wishes, after which ChatPermission.Now is worked out
 * from that state. Wishes grow stricter from FreeChat over PredefinedOnly to NoChat.
 */
using Quarvel.Corvane.Tests.Match.Devices;

namespace Quarvel.Corvane.Tests.Talk;

public sealed class ChatPermissionTests : GameTest
{
    [Theory]
    [InlineData(ChatType.FreeChat, ChatType.FreeChat, ChatType.FreeChat, "Windows/Type here")]
    [InlineData(ChatType.PredefinedOnly, ChatType.FreeChat, ChatType.PredefinedOnly, "Windows/disabled")]
    [InlineData(ChatType.FreeChat, ChatType.PredefinedOnly, ChatType.PredefinedOnly, "Windows/Chat disabled by opponent")]
    [InlineData(ChatType.PredefinedOnly, ChatType.NoChat, ChatType.NoChat, "Windows/disabled")]
    public void The_stricter_wish_of_both_players_holds(ChatType own, ChatType others, ChatType allowed, string hint)
    {
        Meet(GameType.MultiPlayerWifi, own, others);
        // The hint names the opponent only if the own wish is FreeChat. In the last case he is the
        // stricter one, yet the hint stays "Windows/disabled".
        Assert.Equal(new ChatPermission(allowed, hint), ChatPermission.Now);
    }

    /// <summary>Words could tell who speaks.</summary>
    [Theory]
    [InlineData(ChatType.FreeChat, ChatType.PredefinedOnly)]
    [InlineData(ChatType.NoChat, ChatType.NoChat)]
    public void Strangers_who_are_hidden_from_each_other_have_phrases_at_most(ChatType others, ChatType allowed)
    {
        Meet(GameType.MultiPlayerQuickmatch, ChatType.FreeChat, others);
        ((HumanPlayerData)GameSetup.Instance.OpponentPlayerData!).IsRankedGame = true;
        ((HumanPlayerData)GameSetup.Instance.OpponentPlayerData!).CurrentRatedGames = QuickMatchSettings.MAXRankedQMGames;
        Interface.Add(new RadioSilenceManager());
        // Radio silence lowers FreeChat to phrases but does not lift NoChat.
        Assert.Equal(new ChatPermission(allowed, "Radio Silence"), ChatPermission.Now);
    }

    /// <summary>
    /// The tests need this first, as they read or change the setup through GameSetup.Instance.
    /// </summary>
    static void Meet(GameType type, ChatType own, ChatType others)
    {
        ChatClient.Watch();
        CorvaneNetworkManager.SetNetworker(new PlayedNetworker(isHost: true));
        var setup = GameSetup.Create();
        setup.GameType = type;
        setup.Player1Data = Profile.GetPlayerData();
        ((HumanPlayerData)setup.Player1Data).ChatType = own;
        setup.Player2Data = new HumanPlayerData { Id = "bo", Name = "Bo", ChatType = others };
    }
}
