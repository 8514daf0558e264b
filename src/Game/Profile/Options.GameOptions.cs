/*
 * Holds the player's choices for sound, chat, windows and display in static fields behind
 * properties. The initial value of a field is its default. A getter usually hands its field by
 * reference to Loaded and returns the result, while a setter only writes the field and does not
 * store it. Some getters narrow the choice by device, chat, rank or remote configuration, so a
 * value just set may read differently. The choice stays in its field all the same and counts again
 * when the condition ends.
 */
namespace Quarvel.Corvane;

public static partial class Options
{
    /// <summary>Sound, screens, chat and display.</summary>
    public static partial class GameOptions
    {
        /// <summary>
        /// The lowest rank that may hide its fleet: 19 may not, 20 may. It applies to the player
        /// and the opponent alike.
        /// </summary>
        const int RankForHiddenFleet = 20;
        static bool splitView;
        static bool sound = true;
        static bool music = true;
        static bool voiceOver = true;
        static bool turnAlarm;
        static bool vibration;
        static ChatType chat;
        static bool wordFilter = true;
        static bool lobbyChat = true;
        static bool rewardedVideo = true;
        static bool notifications = true;
        static bool quickstart;
        static bool fastResults;
        static bool skipResultPages;
        static bool dailyBattlesWindow = true;
        static bool dailyGiftsWindow = true;
        static bool sameFleetWindow = true;
        static bool redFlashing;
        static bool redBadges = true;
        static bool blueprintLook;
        static bool water = true;
        static bool waterOnBoard = true;
        static bool thickMiddleLine;
        static bool plateEffects = true;
        static bool actionCamera = true;
        static bool prefersPortrait;
        static bool hideFleet;
        /// <summary>
        /// Null means that nothing was chosen, which displaySettings must be able to tell from a
        /// chosen setting.
        /// </summary>
        static DisplaySettings? display;
        static bool onlyLatestStatistics;

        /// <summary>
        /// Loaded gets the field by reference and so can fill it before the value is returned. Code
        /// that reads a field directly goes without that step.
        /// </summary>
        public static bool preferSplitviewOnEnemyTurn { get => Loaded(ref splitView); set => splitView = value; }
        public static bool enableSound { get => Loaded(ref sound); set => sound = value; }
        public static bool enableMusic { get => Loaded(ref music); set => music = value; }
        public static bool enableVoiceOver { get => Loaded(ref voiceOver); set => voiceOver = value; }
        public static bool enableTurnAlarm { get => Loaded(ref turnAlarm); set => turnAlarm = value; }
        public static bool enableVibration { get => Loaded(ref vibration); set => vibration = value; }
        public static bool enableChatWordFilter { get => Loaded(ref wordFilter); set => wordFilter = value; }
        public static bool enableLobbyChat { get => Loaded(ref lobbyChat); set => lobbyChat = value; }
        public static bool enableLocalNotifcations { get => Loaded(ref notifications); set => notifications = value; }
        public static bool enableQuickstartButton { get => Loaded(ref quickstart); set => quickstart = value; }
        public static bool enableFastResultsScreen { get => Loaded(ref fastResults); set => fastResults = value; }
        public static bool enableAutoSkipPagesInResultScreen { get => Loaded(ref skipResultPages); set => skipResultPages = value; }
        public static bool enableDailyBattlesWindowInResultScreen { get => Loaded(ref dailyBattlesWindow); set => dailyBattlesWindow = value; }
        public static bool enableDailyGiftsWindowAtStartScreen { get => Loaded(ref dailyGiftsWindow); set => dailyGiftsWindow = value; }
        public static bool enableAlertSameFleetSetupWindow { get => Loaded(ref sameFleetWindow); set => sameFleetWindow = value; }
        public static bool enableRedEnemyFlashing { get => Loaded(ref redFlashing); set => redFlashing = value; }
        public static bool enableRedBadges { get => Loaded(ref redBadges); set => redBadges = value; }
        public static bool enableForceBlueprintLook { get => Loaded(ref blueprintLook); set => blueprintLook = value; }
        public static bool enableWaterEffect { get => Loaded(ref water); set => water = value; }
        public static bool enableThickMiddleLineForVectorGrid { get => Loaded(ref thickMiddleLine); set => thickMiddleLine = value; }
        public static bool enablePlayerPlateEffects { get => Loaded(ref plateEffects); set => plateEffects = value; }
        public static bool OnlyShowLatestVersionStatistics { get => Loaded(ref onlyLatestStatistics); set => onlyLatestStatistics = value; }

        public static DisplaySettings displaySettings
        {
            // Without a choice the device decides. The result is not written to the field, so null
            // keeps its meaning.
            get => Loaded(ref display) ?? (IsLowMemoryDevice ? DisplaySettings.Low : DisplaySettings.High);
            set => display = value;
        }

        public static bool enableRewardedVideo
        {
            get => Loaded(ref rewardedVideo);
            set
            {
                // Setting the same value again raises nothing. On a change from true to false the
                // handlers are given false while the field still holds true, so they must use
                // their argument.
                if (value != rewardedVideo)
                    OnOptionChangedRewardedVideo?.Invoke(value);
                rewardedVideo = value;
            }
        }

        public static bool prefersPortraitOrientation
        {
            get => Loaded(ref prefersPortrait);
            set
            {
                prefersPortrait = value;
                // Applied at once, and also when the value is the same as before.
                BaseRotationHandler.SetPreferredOrientation(value ? PreferredScreenOrientation.Portrait : PreferredScreenOrientation.Landscape);
            }
        }

        /// <summary>
        /// A disabled chat hides the choice without erasing it.
        /// </summary>
        public static ChatType chatType { get => ChatClient.ChatIsDisabled ? ChatType.NoChat : Loaded(ref chat); set => chat = value; }
        public static bool enableActionCamView { get => !IsLowDisplaySettings && Loaded(ref actionCamera); set => actionCamera = value; }
        /// <summary>
        /// Both switches must be on. With the general water effect off the board has none either,
        /// though waterOnBoard keeps its value for later.
        /// </summary>
        public static bool enableWaterEffectForGrid { get => enableWaterEffect && waterOnBoard; set => waterOnBoard = value; }

        /// <summary>Allowed by the server, whatever the rank.</summary>
        public static bool AllowHideFleetSetup { get; set; }
        /// <summary>
        /// Tells whether the player may hide his fleet, not whether he does.
        /// </summary>
        public static bool UnlockedHideFleetSetupFromOpponent => AllowHideFleetSetup || Profile.GetRank() >= RankForHiddenFleet;
        public static bool DisableHideFleetSetup => RemoteConfigManager.DisableHideFleetSetupOption;
        /// <summary>
        /// The same test with a rank from the caller. The server's allowance opens it for both
        /// sides, and the remote switch is not asked here.
        /// </summary>
        public static bool OpponentHasHiddenFleetSetupClearance(int opponentRank) => AllowHideFleetSetup || opponentRank >= RankForHiddenFleet;

        public static bool hideFleetSetupFromOpponent
        {
            // At rank 25 with the choice made this is true, but the remote switch alone turns it
            // to false.
            get => UnlockedHideFleetSetupFromOpponent && !DisableHideFleetSetup && Loaded(ref hideFleet);
            // Kept even while hiding is locked, so the wish takes effect once the rank is reached.
            set => hideFleet = value;
        }
    }
}
