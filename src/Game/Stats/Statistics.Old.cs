namespace Quarvel.Corvane;

/// <summary>The record of the game's generation before, which the server has kept.</summary>
public sealed partial class Statistics
{
    /// <summary>Told by the server for this run.</summary>
    public static bool ServerHasOldStatistics { get; set; }

    public static void ProcessAttributes(Record attributes) =>
        ServerHasOldStatistics |= "exists".Equals(attributes.GetValueOrDefault("statistics20Exist"));

    /// <summary>Fetches it once. The callback comes in any case; after a failure the next start tries again.</summary>
    public static void DownloadOldStatisticsIfAvailable(Action onComplete)
    {
        if (Profile.Instance.OldStatistics.IsLoaded || !ServerHasOldStatistics)
        {
            onComplete();
            return;
        }
        ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        BAASManager.Instance.LoadSingletonEntity("StatisticsBackup20", backup =>
        {
            ProgressIndicatorWindow.Close(instantly: true);
            Profile.Instance.OldStatistics.FromBackupData(backup);
            Profile.Instance.OldStatistics.Save(StatisticsVersion.Version20);
            onComplete();
        }, error =>
        {
            ProgressIndicatorWindow.Close(instantly: true);
            ErrorWindow.ShowWindow(error, null);
            onComplete();
        });
    }

    void FromBackupData(Record backup)
    {
        FromData(backup.GetValueOrDefault("stats1") as Record, 1, avoidVersionCheck: true);
        FromData(backup.GetValueOrDefault("stats2") as Record, 2, avoidVersionCheck: true);
        if (backup.GetValueOrDefault("statistics") is Record counted)
        {
            Tournament.FromBAAS(counted);
            Championship.FromBaasDictionary(counted);
        }
        IsLoaded = true;
    }
}
