namespace Quarvel.Corvane;

/// <summary>Whether opponents see the ships of the player's fleet: a privilege of high ranks.</summary>
public static class HiddenFleetOption
{
    const int RankForHiddenFleet = 20;
    static bool isAllowed;

    extension(Options.GameOptions)
    {
        /// <summary>Allowed by the server, whatever the rank.</summary>
        public static bool AllowHideFleetSetup { get => isAllowed; set => isAllowed = value; }
        public static bool UnlockedHideFleetSetupFromOpponent => Options.GameOptions.AllowHideFleetSetup || Profile.GetRank() >= RankForHiddenFleet;
        public static bool DisableHideFleetSetup => RemoteConfigManager.DisableHideFleetSetupOption;
        public static bool OpponentHasHiddenFleetSetupClearance(int opponentRank) =>
            Options.GameOptions.AllowHideFleetSetup || opponentRank >= RankForHiddenFleet;

        public static bool HideFleetSetupFromOpponent
        {
            get => Options.GameOptions.UnlockedHideFleetSetupFromOpponent
                && !Options.GameOptions.DisableHideFleetSetup && Options.GameOptions.WantsHiddenFleetSetup;
            set => Options.GameOptions.WantsHiddenFleetSetup = value;
        }
    }
}
