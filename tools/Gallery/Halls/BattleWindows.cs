/*
 * Opens the windows around a battle on the empty wall, and hangs two player plates there for
 * RadioSilence. The promotions hand back Told(), so the guide waits until a present has been told
 * and two more seconds have passed; the other methods return no steps to wait for. SavedFleets and
 * NoSavedFleets open the same window and differ only in the fleets saved beforehand.
 */
namespace Brinewake.Gallery.Halls;

/// <summary>What opens before and after a battle.</summary>
public sealed class BattleWindows : EmptyHall
{
    public IEnumerator<Wait> Promotion()
    {
        FreeBlueprintCurrency.Set(1200);
        PromotionWindow.ShowWindow(rank: 12);
        return Told();
    }

    public IEnumerator<Wait> PromotionToStars()
    {
        PromotionWindow.ShowWindow(rank: 24);
        return Told();
    }

    public void BlueprintsInfo() => BlueprintsInfoWindow.ShowWindow();
    public void FleetOptions() => GameOptionsWindow.ShowWindow();

    public void SavedFleets()
    {
        MadeUp.SaveFleets();
        SavedFleetsWindow.ShowWindow(FleetSetupType.Standard, static _ => { });
    }

    public void NoSavedFleets() => SavedFleetsWindow.ShowWindow(FleetSetupType.Standard, static _ => { });

    /// <summary>How a stranger looks in the last ranked matches of a week, and beside him the player.</summary>
    public void RadioSilence()
    {
        var setup = GameSetup.Create();
        setup.GameType = GameType.MultiPlayerQuickmatch;
        setup.Player1Data = Profile.GetPlayerData();
        setup.Player2Data = new HumanPlayerData
        {
            Id = "bo", Name = "Bo", CountryFlag = "NO", Avatar = new Avatar(AvatarType.PortraitPerson_12), ExperiencePoints = 40_000,
            ShortStatistics = new() { ["gt"] = 3L, ["gw"] = 61L, ["gl"] = 48L }, IsRankedGame = true, CurrentRatedGames = 19,
        };
        Wall.Add(new RadioSilenceManager());
        var plates = Kit.Column(Wall, "Plates", spacing: 20);
        // The height holds both plates and the gap between them: 78 + 20 + 78 = 176. One more
        // plate would need 98 more.
        plates.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, new(440, 176));
        foreach (var player in new[] { setup.Player1Data, setup.Player2Data })
        {
            // The player's plate comes first and unmirrored, the stranger's below it mirrored.
            var plate = PlayerPlate.Make(plates, isMirrored: !player.IsLocalPlayer);
            plate.Owner.Element!.Sized(440, 78);
            plate.Init(player, setup.GameType);
        }
    }
}
