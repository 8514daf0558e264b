namespace Quarvel.Corvane.Tests.Match.Devices;

/// <summary>Devices with another edition of the game read these texts, so their form stays.</summary>
public sealed class BluetoothEnvelopeTests : GameTest
{
    readonly HeldRadio radio = new();
    readonly BluetoothNetworker networker;

    public BluetoothEnvelopeTests()
    {
        networker = new BluetoothNetworker(radio);
        CorvaneNetworkManager.SetNetworker(networker);
        networker.StartServer();
    }

    [Fact]
    public void Each_message_has_its_number_and_its_keys()
    {
        const string end = ""","id":"bluetoothId_host"}""";
        (Action Say, string Envelope)[] table =
        [
            (() => networker.RPC_SendPlayerData(new HumanPlayerData { Name = "Ida" }), """{"t":1,"d":{"n":"Ida","""),
            (() => networker.RPC_SendPlayerData(new HumanPlayerData()), "\"id\":\"bluetoothId_host\","),
            (() => networker.RPC_SendFleetSetup(FleetSetup.DefaultFleetSetup(FleetSetupType.Classic)), """{"t":2,"d":{"""),
            (() => networker.RPC_SendLootToOpponent([]), """{"t":3,"d":{"l":[]}""" + end),
            (() => networker.RPC_SendShot(new(3, 7), 12), """{"t":4,"d":{"px":3,"py":7,"i":12}""" + end),
            (() => networker.RPC_SendRules(new Record { ["r"] = 2L }), """{"t":7,"d":{"r":2}""" + end),
            (() => networker.RPC_SendDisconnectReason(NetworkDisconnectReason.OpponentAborted, null), """{"t":8,"d":{"r":2}""" + end),
            (() => networker.RPC_SendRematchRequest(new HumanPlayerData()), """{"t":9,"d":{"""),
            (() => networker.RPC_SendGameSetupData(GameSetup.Create()), """{"t":10,"d":{"""),
            (() => networker.RPC_SendUpdateGameRules(new GameRules()), """{"t":12,"d":{"""),
            (() => networker.RPC_SendShots([new(0, 1), new(5, 9)]), """{"t":14,"d":{"l":[{"px":0,"py":1},{"px":5,"py":9}]}""" + end),
        ];
        foreach (var (say, envelope) in table)
        {
            say();
            Assert.Contains(envelope, radio.Written.GetDecrypted(), StringComparison.Ordinal);
        }
    }

    [Theory]
    [InlineData("""{"t":8,"d":{"r":2},"id":"x"}""", NetworkDisconnectReason.OpponentAborted)]
    [InlineData("""{"t":8,"d":{"r":2}}""", NetworkDisconnectReason.OpponentAborted, "Id is null!")]
    [InlineData("""{"t":8,"id":"x"}""", NetworkDisconnectReason.None, "Message data is null!")]
    [InlineData("""{"d":{"r":2},"id":"x"}""", NetworkDisconnectReason.None, "BluetoothMessageType is undefined!")]
    [InlineData("""{"t":99,"d":{"r":2},"id":"x"}""", NetworkDisconnectReason.None)]
    [InlineData("""{"t":8,"d":{"r":2},"id":""", NetworkDisconnectReason.None)]
    public void What_cannot_be_read_does_nothing(string envelope, NetworkDisconnectReason understood, string? complaint = null)
    {
        if (complaint is not null)
            ExpectError("[SimpleAndroidBluetoothManager] " + complaint);
        radio.Arrive(envelope.GetEncrypted());
        Assert.Equal(understood, networker.DisconnectionReason);
    }
}
