/*
 * Reports which panels, pages and windows are opened and which buttons are pressed, with extra
 * figures when a new player does so for the first time. Stored flags in Data tell whether
 * something is still new; RunningData remembers whether the panel now open is on its first visit.
 * OnShowPanel sets that memory, and the account buttons and the friend event read it, so panels
 * must be reported before what is pressed on them.
 */
namespace Quarvel.Corvane.UserEvents;

/// <summary>Where the player goes, and what he presses there.</summary>
public sealed partial class Tracker
{
    (string, object) InSession => ("FirstVisitInSession", SessionCounter.SessionCount);

    /// <param name="trackingId">None for panels whose visits do not count.</param>
    public void OnShowPanel(string? trackingId)
    {
        // Leaving here keeps a first visit from being used up while nothing can be reported.
        if (!isInitialized)
            return;
        // Must come before the check for an empty id: a panel that does not count still replaces
        // the one before, whose first visit is then over.
        RunningData.Reset();
        if (string.IsNullOrEmpty(trackingId))
            return;
        // CountVisit is more than a question: it marks the visit as made, so it must run once per
        // showing.
        Log("ShowPanel_" + trackingId, CountVisit(trackingId) ? [InSession] : []);
        Log("screen_view", ("screen_name", trackingId));
    }

    public void OnShowPage(string? trackingId)
    {
        if (!isInitialized || string.IsNullOrEmpty(trackingId))
            return;
        // The page name is compared exactly; other pages are logged without the figures for a
        // first visit.
        if (trackingId == "Accounts" && Data.IsFirstVisitAccountPage)
        {
            // From here on LogBeforeAccountPage is silent too, since it asks the same flag.
            Data.IsFirstVisitAccountPage = false;
            Log("ShowPage_" + trackingId, InSession, ("FirstVisitGamesPlayed", CountGames()));
        }
        else
            Log("ShowPage_" + trackingId);
    }

    public void OnShowWindow(string? trackingId)
    {
        if (!string.IsNullOrEmpty(trackingId))
            Log("ShowWindow_" + trackingId);
    }

    public void OnProfilePanelAccountButton() => LogBeforeAccountPage("PressButton_Profile_Accounts");
    public void OnProfilePanelStatisticsButton() => LogBeforeAccountPage("PressButton_Profile_Statistics");

    public void OnBlueprintsBoosterOverviewButtonPressed(string buttonType) =>
        Log("PressButton_Blueprints_BoosterOverview", ("Type", buttonType));

    public void OnBlueprintsBoosterShopButton()
    {
        const string name = "PressButton_Blueprints_BoosterShop";
        if (!isInitialized)
            return;
        // The first press carries the session and the number of games played; later ones go out
        // under the same name without them, so the total of presses stays whole.
        if (Data.IsFirstUseBlueprintsPanelBoosterShopButton)
        {
            Data.IsFirstUseBlueprintsPanelBoosterShopButton = false;
            Log(name, ("FirstUseInSession", SessionCounter.SessionCount), ("FirstUseGamesPlayed", CountGames()));
        }
        else
            Log(name);
    }

    public void OnCustomButton(string id, string? location = null) => LogAt("PressButton_" + id, location);

    public void OnTutorialStep(string eventName) => Log(eventName);
    public void OnTutorialShow(bool show) => Log("TutorialShowOrSkip", ("Result", show ? "Show" : "Skipped"));

    /// <summary>Whether a new player sees the panel for the first time.</summary>
    static bool CountVisit(string panel)
    {
        switch (panel)
        {
            // Once the flag is cleared the guard fails and the case falls to the default, which
            // gives false.
            case "Profile" when Data.IsFirstVisitProfilePanel:
                Data.IsFirstVisitProfilePanel = false;
                return RunningData.FirstVisitProfilePanelIsActive = true;
            case "PWFLobby":
                // The old count is compared and then raised: 0 makes this the first visit and
                // leaves 1. A missing count reads as 1, so players not reported as new have no
                // first visit here.
                return RunningData.FirstVisitPWFPanelIsActive = Data.CountVisitsPWFLobby++ == 0;
            default:
                return false;
        }
    }

    /// <summary>How a new player finds the account page is of interest until he has.</summary>
    void LogBeforeAccountPage(string name)
    {
        // The YES or NO holds for the panel shown last, so it is YES when the button is pressed
        // during the first visit to the profile.
        if (isInitialized && Data.IsFirstVisitAccountPage)
            Log(name, ("IsFirstProfileVisit", RunningData.FirstVisitProfilePanelIsActive ? "YES" : "NO"), ("FirstUseGamesPlayed", CountGames()));
    }
}
