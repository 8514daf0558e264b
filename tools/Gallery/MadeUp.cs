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
    }

    /// <summary>Gives the captain some saved placements, each with its record.</summary>
    public static void SaveFleets() => Profile.SetFleetSetupList(
        [Fleet("Home fleet", 12, 5, isFavourite: true), Fleet("North of the reef", 3, 4), Fleet("Wolves <i>", 0, 0)],
        FleetSetupType.Standard);

    static FleetSetup Fleet(string title, int wins, int losses, bool isFavourite = false) =>
        new(FleetSetup.StandardDefault()) { Title = title, Wins = wins, Losses = losses, IsFavourite = isFavourite };
}
