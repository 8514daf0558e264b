namespace Quarvel.Corvane.UserEvents;

/// <summary>Asks a contented player for a rating.</summary>
public static class UserEventRatingFlow
{
    public static void OnProcessFinalResult(FinalResultData results) { }
}
