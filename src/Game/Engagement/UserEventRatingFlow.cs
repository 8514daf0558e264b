namespace Quarvel.Corvane.UserEvents;

// Waits for advertisements: the results ask him, too, once their last page shows.
/// <summary>Asks a contented player for a rating.</summary>
public static class UserEventRatingFlow
{
    public static void OnProcessFinalResult(FinalResultData results) { }
}
