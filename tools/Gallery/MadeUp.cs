namespace Brinewake.Gallery;

/// <summary>People, fleets and figures for screens that need some.</summary>
public static class MadeUp
{
    /// <summary>Puts a captain who has sailed for a while in the place of whoever played before.</summary>
    public static void Begin()
    {
        GameSetup.Kill();
        Profile.Kill();
        Host.Current.Preferences.DeleteAll();
        Options.Init();
        Profile.Data.ExperiencePoints = 12_480;
        Profile.SetDisplayName("Captain Ida");
        Profile.SetCountryFlag("PT");
        var career = Profile.Instance.Statistics;
        var record = career.GetStatsSet(GameType.SinglePlayer, FleetSetupType.Standard, RuleType.Streak, Difficulty.Medium)!;
        (record.Wins, record.Losses) = (37, 12);
    }

    /// <summary>Gives the captain some saved placements, each with its record.</summary>
    public static void SaveFleets() => Profile.SetFleetSetupList(
        [
            Fleet("Home fleet", 12, 5, boatAt: 7, isFavourite: true),
            Fleet("North of the reef", 3, 4, boatAt: 8),
            Fleet("Wolves <i>", 0, 0, boatAt: 9),
        ],
        FleetSetupType.Standard);

    static FleetSetup Fleet(string title, int wins, int losses, int boatAt, bool isFavourite = false)
    {
        var fleet = FleetSetup.StandardDefault();
        fleet.ListUnits[^1]["x"] = (long)boatAt;
        (fleet.Title, fleet.Wins, fleet.Losses, fleet.IsFavourite) = (title, wins, losses, isFavourite);
        return fleet;
    }
}
