namespace Quarvel.Corvane.UserEvents;

/// <summary>What analytics hear of videos that were watched.</summary>
public static class VideoTracking
{
    const int VideosOfRegulars = 5;

    extension(Tracker tracker)
    {
        /// <param name="blueprint">The ship that has got it, if it was for one.</param>
        public void OnRewardedVideoFinished(string type, string? location, Blueprint? blueprint = null)
        {
            List<(string, object)> parameters = string.IsNullOrEmpty(location) ? [] : [("Location", location)];
            if (blueprint is not null)
                parameters.Add(("Blueprint", $"{blueprint.UnitType}({blueprint.FleetType})"));
            tracker.Log("RewVid_Finished_" + type, [.. parameters]);
            if (Profile.Instance.Statistics.VideosWatched == VideosOfRegulars)
                tracker.Log("Watched_Five_Videos");
        }
    }
}
