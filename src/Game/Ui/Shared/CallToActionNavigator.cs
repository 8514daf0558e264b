namespace Quarvel.Corvane;

/// <summary>Leads a player who has accepted an invitation from the results of his match to the other way to play.</summary>
public static class CallToActionNavigator
{
    /// <summary>Where the next visit to the menu leads; mostly nowhere.</summary>
    public static CallToActionType PendingNavigation { get; private set; }

    /// <summary>Whether this visit has led there: who is on his way is not held up.</summary>
    public static bool NavigationWasExecuted { get; set; }

    /// <summary>The menu knows which of its modes can be opened.</summary>
    public static Func<CallToActionType, bool>? Leads { get; set; }

    public static bool LeadsTo(CallToActionType type) => Leads?.Invoke(type) == true;

    public static void SetPendingNavigation(CallToActionType type) => (PendingNavigation, NavigationWasExecuted) = (type, false);
    public static void ResetNavigationState() => NavigationWasExecuted = false;

    /// <summary>Goes there once, by the way that the menu knows.</summary>
    public static void ExecutePendingNavigation(Action<CallToActionType> open)
    {
        if (PendingNavigation is CallToActionType.None)
            return;
        var target = PendingNavigation;
        (PendingNavigation, NavigationWasExecuted) = (CallToActionType.None, true);
        open(target);
    }
}
