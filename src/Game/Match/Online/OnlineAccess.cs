namespace Quarvel.Corvane;

/// <summary>What every match through the server needs.</summary>
public static class OnlineAccess
{
    /// <summary>Whether no match through the server can begin, as far as this device knows.</summary>
    public static bool IsCutOff => BAASManager.IsOfflineMode || !BAASManager.HasInternet;

    /// <summary>Whether the player can be let in. If not, he is told why.</summary>
    public static bool IsOpen()
    {
        if (IsCutOff)
            ErrorWindow.ShowOfflineWindow();
        else if (RestartHandler.HandleRestartCausedByMissingAuthentication())
            return false;
        else if (UserEventUpdateWarning.IsActive)
            UserEventUpdateWarning.HandleUpdateWarning();
        else if (!BAASManager.HasAccount)
            ErrorWindow.ShowNotRegisteredWithBAASWindow();
        else
            return true;
        return false;
    }
}
