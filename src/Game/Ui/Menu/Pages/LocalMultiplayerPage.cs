namespace Quarvel.Corvane.Interface;

/// <summary>The ways to play against somebody in the same room.</summary>
public sealed class LocalMultiplayerPage : MenuPage
{
    protected override void Build()
    {
        var list = BuildList("LOCAL");
        Kit.LargeButton(list, "TWO AT ONE SCREEN", ModeStart.Hotseated, "Hand over the seat after each turn", Icon.Friends);
        Kit.LargeButton(list, "LOCAL NETWORK", ModeStart.LocalNetwork, "Fight somebody at another computer nearby", Icon.Globe);
        if (ModeStart.OffersBluetooth)
            Kit.LargeButton(list, "BLUETOOTH", ModeStart.Bluetooth, "Fight somebody in the same room", Icon.Friends);
    }
}
