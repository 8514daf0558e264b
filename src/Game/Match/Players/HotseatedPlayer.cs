namespace Quarvel.Corvane;

/// <summary>One of two people at the same screen.</summary>
public sealed class HotseatedPlayer : PlayerData
{
    public HotseatedPlayer(int playerNumber)
    {
        Name = Texts.Of(playerNumber == 1 ? "Player 1" : "Player 2");
        FleetSetup = FleetSetup.DefaultFleetSetup(GameSetup.Instance.FleetSetupType);
        Avatar = new Avatar(PortraitOf(playerNumber));
    }

    public static AvatarType PortraitOf(int playerNumber) => playerNumber == 1 ? AvatarType.Avatar2 : AvatarType.Avatar3;
}
