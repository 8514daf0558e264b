namespace Quarvel.Corvane;

public static partial class Options
{
    /// <summary>Sound, screens, chat and display.</summary>
    public static partial class GameOptions
    {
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
        static bool prefersPortrait = true;
        static bool hideFleet;
        static DisplaySettings? display;
        static bool onlyLatestStatistics;

        public static bool PreferSplitviewOnEnemyTurn { get => Loaded(ref splitView); set => Loaded(ref splitView) = value; }
        public static bool EnableSound { get => Loaded(ref sound); set => Loaded(ref sound) = value; }
        public static bool EnableMusic { get => Loaded(ref music); set => Loaded(ref music) = value; }
        public static bool EnableVoiceOver { get => Loaded(ref voiceOver); set => Loaded(ref voiceOver) = value; }
        public static bool EnableTurnAlarm { get => Loaded(ref turnAlarm); set => Loaded(ref turnAlarm) = value; }
        public static bool EnableVibration { get => Loaded(ref vibration); set => Loaded(ref vibration) = value; }
        public static bool EnableChatWordFilter { get => Loaded(ref wordFilter); set => Loaded(ref wordFilter) = value; }
        public static bool EnableLobbyChat { get => Loaded(ref lobbyChat); set => Loaded(ref lobbyChat) = value; }
        public static bool EnableLocalNotifcations { get => Loaded(ref notifications); set => Loaded(ref notifications) = value; }
        public static bool EnableQuickstartButton { get => Loaded(ref quickstart); set => Loaded(ref quickstart) = value; }
        public static bool EnableFastResultsScreen { get => Loaded(ref fastResults); set => Loaded(ref fastResults) = value; }
        public static bool EnableAutoSkipPagesInResultScreen { get => Loaded(ref skipResultPages); set => Loaded(ref skipResultPages) = value; }
        public static bool EnableDailyBattlesWindowInResultScreen { get => Loaded(ref dailyBattlesWindow); set => Loaded(ref dailyBattlesWindow) = value; }
        public static bool EnableDailyGiftsWindowAtStartScreen { get => Loaded(ref dailyGiftsWindow); set => Loaded(ref dailyGiftsWindow) = value; }
        public static bool EnableAlertSameFleetSetupWindow { get => Loaded(ref sameFleetWindow); set => Loaded(ref sameFleetWindow) = value; }
        public static bool EnableRedEnemyFlashing { get => Loaded(ref redFlashing); set => Loaded(ref redFlashing) = value; }
        public static bool EnableRedBadges { get => Loaded(ref redBadges); set => Loaded(ref redBadges) = value; }
        public static bool EnableForceBlueprintLook { get => Loaded(ref blueprintLook); set => Loaded(ref blueprintLook) = value; }
        public static bool EnableWaterEffect { get => Loaded(ref water); set => Loaded(ref water) = value; }
        public static bool EnableThickMiddleLineForVectorGrid { get => Loaded(ref thickMiddleLine); set => Loaded(ref thickMiddleLine) = value; }
        public static bool EnablePlayerPlateEffects { get => Loaded(ref plateEffects); set => Loaded(ref plateEffects) = value; }
        public static bool OnlyShowLatestVersionStatistics { get => Loaded(ref onlyLatestStatistics); set => Loaded(ref onlyLatestStatistics) = value; }

        public static DisplaySettings DisplaySettings
        {
            get => Loaded(ref display) ?? (IsLowMemoryDevice ? DisplaySettings.Low : DisplaySettings.High);
            set => Loaded(ref display) = value;
        }

        public static bool EnableRewardedVideo
        {
            get => Loaded(ref rewardedVideo);
            set
            {
                if (value != Loaded(ref rewardedVideo))
                    OnOptionChangedRewardedVideo?.Invoke(value);
                rewardedVideo = value;
            }
        }

        public static bool PrefersPortraitOrientation
        {
            get => Loaded(ref prefersPortrait);
            set
            {
                Loaded(ref prefersPortrait) = value;
                Host.Current.Platform.TurnWindow(isHigh: value);
            }
        }

        /// <summary>What the player chose; whether he may chat now is another matter.</summary>
        public static ChatType ChosenChatType { get => Loaded(ref chat); set => Loaded(ref chat) = value; }

        public static bool EnableActionCamView { get => !IsLowDisplaySettings && Loaded(ref actionCamera); set => Loaded(ref actionCamera) = value; }
        public static bool EnableWaterEffectForGrid { get => EnableWaterEffect && waterOnBoard; set => Loaded(ref waterOnBoard) = value; }

        /// <summary>What the player chose; his rank decides whether it holds.</summary>
        public static bool WantsHiddenFleetSetup { get => Loaded(ref hideFleet); set => Loaded(ref hideFleet) = value; }
    }
}
