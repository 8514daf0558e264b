namespace Quarvel.Corvane.UserEvents;

public sealed partial class Tracker
{
    /// <summary>
    /// What a new player has yet to see. Whoever was not reported as new has seen everything. No frame waits until it is stored: at worst a
    /// first visit counts twice.
    /// </summary>
    public static class Data
    {
        public static int CountVisitsPWFLobby { get => Count("cntVisPWFLby"); set => Keep("cntVisPWFLby", value); }
        public static int CountFriendsAddedPWFLobby { get => Count("cntFrAdPWFLby"); set => Keep("cntFrAdPWFLby", value); }
        public static bool IsFirstVisitStatisticPanel { get => IsFirst("fvStatPan"); set => Keep("fvStatPan", value); }
        public static bool IsFirstVisitProfilePanel { get => IsFirst("fvProfPan"); set => Keep("fvProfPan", value); }
        public static bool IsFirstVisitAccountPage { get => IsFirst("fvAcctPg"); set => Keep("fvAcctPg", value); }
        public static bool IsFirstUseBlueprintsPanelBoosterShopButton { get => IsFirst("fuBstSpBtn"); set => Keep("fuBstSpBtn", value); }

        public static void Reset()
        {
            CountVisitsPWFLobby = CountFriendsAddedPWFLobby = 0;
            IsFirstVisitStatisticPanel = IsFirstVisitProfilePanel = IsFirstVisitAccountPage = true;
            IsFirstUseBlueprintsPanelBoosterShopButton = true;
        }

        static int Count(string key) => PlayerPrefsWrapper.GetInt("[Trk]" + key, 1);
        static bool IsFirst(string key) => PlayerPrefsWrapper.GetBool("[Trk]" + key);
        static void Keep<T>(string key, T value) where T : notnull => PlayerPrefsWrapper.Note("[Trk]" + key, value);
    }

    /// <summary>Whether the panel that was shown last is one of these, for the first time.</summary>
    public static class RunningData
    {
        public static bool FirstVisitProfilePanelIsActive { get; internal set; }
        public static bool FirstVisitPWFPanelIsActive { get; internal set; }

        public static void Reset() => FirstVisitProfilePanelIsActive = FirstVisitPWFPanelIsActive = false;
    }
}
