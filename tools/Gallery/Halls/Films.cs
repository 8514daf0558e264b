namespace Brinewake.Gallery.Halls;

/// <summary>What covers the whole window for a while.</summary>
public sealed class Films : EmptyHall
{
    public void FilmOfShip() => Film.Show(VideoGift.Of(CurrencyType.Gold, 25), null, new Blueprint(UnitType.Carrier, FleetType.US), from: 2);
    public void WaitForAdvertisement() => WaitingForAdOverlay.Show();
}
