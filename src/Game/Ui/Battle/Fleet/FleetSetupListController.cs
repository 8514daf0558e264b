namespace Quarvel.Corvane.Interface;

/// <summary>The placements saved for one composition. Every change is stored at once.</summary>
public sealed class FleetSetupListController(FleetSetupType composition)
{
    const string SortTypeKey = "fleetSetupSortType";
    readonly List<FleetSetup> saved = Profile.GetFleetSetupList(composition);

    public event Action? Changed;

    public static FleetSetupSortType CurrentSortType
    {
        get => (FleetSetupSortType)PlayerPrefsWrapper.GetInt(SortTypeKey);
        set => PlayerPrefsWrapper.SetInt(SortTypeKey, (int)value);
    }

    /// <summary>As the player wants them sorted. Equals keep the order in which they are stored, the newest first.</summary>
    public IEnumerable<FleetSetup> Sorted
    {
        get
        {
            var favouritesFirst = saved.OrderByDescending(static setup => setup.IsFavourite);
            return CurrentSortType switch
            {
                FleetSetupSortType.WinRate => favouritesFirst.ThenByDescending(static setup => setup.WinRate),
                FleetSetupSortType.TotalGames => favouritesFirst.ThenByDescending(static setup => setup.GamesTotal),
                FleetSetupSortType.Name => favouritesFirst.ThenBy(static setup => setup.Title ?? "", StringComparer.OrdinalIgnoreCase),
                _ => favouritesFirst,
            };
        }
    }

    public void SortBy(FleetSetupSortType sortType)
    {
        CurrentSortType = sortType;
        Changed?.Invoke();
    }

    public void ToggleFavourite(FleetSetup setup)
    {
        setup.IsFavourite = !setup.IsFavourite;
        Save();
    }

    /// <summary>An empty title changes nothing.</summary>
    public void Rename(FleetSetup setup, string title)
    {
        if (string.IsNullOrWhiteSpace(title))
            return;
        setup.Title = title.Trim();
        Save();
    }

    public void Delete(FleetSetup setup)
    {
        saved.Remove(setup);
        Save();
    }

    void Save()
    {
        Profile.SetFleetSetupList(saved, composition);
        Changed?.Invoke();
    }
}
