/*
 * Moves an encrypted save of the first version into the profile, the flags and the statistics.
 * HandleStatsImport checks, decrypts and parses it, then ImportStats copies the values. A stored
 * mark keeps a second sign-in from importing again.
 */
namespace Quarvel.Corvane.UserEvents;

/// <summary>Takes over what the first version of the game has saved on this device, once, for whoever signs in first.</summary>
public static class StatsImport
{
    const string SavedKey = "backup";
    const string DoneKey = "backupImported";

    /// <summary>Whether there was something to take over.</summary>
    public static bool HandleStatsImport(Profile profile)
    {
        if (!PlayerPrefsWrapper.HasKey(SavedKey) || PlayerPrefsWrapper.HasKey(DoneKey) || Constants.FirstVersionKey.Length == 0)
            return false;
        var saved = QVHelper.EasyDecryption(PlayerPrefsWrapper.GetString(SavedKey), Constants.FirstVersionKey);
        if (!Json.TryReadRecord(saved, out var values))
        {
            // The mark is not set here, so the next call tries the same save again.
            Host.Current.Log.Warning("What the first version of the game has saved is not readable.");
            return false;
        }
        UserEventVersion1SaveGameImported.ImportDone = true;
        PlayerPrefsWrapper.SaveTogether(() =>
        {
            // Stored in one batch with the imported values, so that mark and values belong
            // together.
            PlayerPrefsWrapper.SetBool(DoneKey, true);
            ImportStats(new RecordReader(values), profile);
        });
        return true;
    }

    /// <summary>
    /// Experience takes the larger number: 300 here and 500 saved give 500.
    /// </summary>
    static void ImportStats(RecordReader saved, Profile profile)
    {
        // He may have played here before he signed in.
        profile.ExperiencePoints = Profile.Data.ExperiencePoints = Math.Max(Profile.Data.ExperiencePoints, saved.Long("sgGamePoints", 0));
        if (saved.Text("sgProfileName") is { Length: > 0 } name)
            Profile.SetDisplayName(name);
        // A save without this key leaves the flag as it is.
        if (saved.Has("noads"))
        {
            UserFlags.HasAdsRemoved = saved.Bool("noads", false);
            if (UserFlags.HasAdsRemoved)
                AdsManager.Existing?.StopAllAds();
        }
        UserFlags.HasRated = saved.Bool("sgHasRated", UserFlags.HasRated);
        UserFlags.HasSeenTutorial = true;
        UserFlags.Save();
        // The present streak is the fallback, so a missing key changes nothing.
        AchievementsManager.StreakFairPlay = saved.Int("sgFairGamesInRow", AchievementsManager.StreakFairPlay);
        // Missing counts are imported as 0.
        profile.Statistics.Import(saved.Int("sgGamesWon", 0), saved.Int("sgGamesLost", 0));
        profile.Statistics.Save();
    }
}
