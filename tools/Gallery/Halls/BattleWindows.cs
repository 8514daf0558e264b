namespace Brinewake.Gallery.Halls;

/// <summary>What opens before and after a battle.</summary>
public sealed class BattleWindows : EmptyHall
{
    public void Promotion() => PromotionWindow.ShowWindow(rank: 12);
    public void PromotionToStars() => PromotionWindow.ShowWindow(rank: 24);
    public void FleetOptions() => GameOptionsWindow.ShowWindow();

    public void SavedFleets()
    {
        MadeUp.SaveFleets();
        SavedFleetsWindow.ShowWindow(FleetSetupType.Standard, static _ => { });
    }

    public void NoSavedFleets() => SavedFleetsWindow.ShowWindow(FleetSetupType.Standard, static _ => { });
}
