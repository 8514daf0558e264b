namespace Quarvel.Corvane;

public static partial class Options
{
    /// <summary>Sound, screens, chat and display.</summary>
    public static partial class GameOptions
    {
        static bool rewardedVideo = true;
        static bool waterOnBoard = true;
        static bool actionCamera = true;
        static bool prefersPortrait = true;
        static DisplaySettings? display;

        public static bool PreferSplitviewOnEnemyTurn { get => Loaded(ref field); set => Loaded(ref field) = value; }
        public static bool EnableSound { get => Loaded(ref field); set => Loaded(ref field) = value; } = true;
        public static bool EnableMusic { get => Loaded(ref field); set => Loaded(ref field) = value; } = true;
        public static bool EnableVoiceOver { get => Loaded(ref field); set => Loaded(ref field) = value; } = true;
        public static bool EnableTurnAlarm { get => Loaded(ref field); set => Loaded(ref field) = value; }
        public static bool EnableVibration { get => Loaded(ref field); set => Loaded(ref field) = value; }
        public static bool EnableChatWordFilter { get => Loaded(ref field); set => Loaded(ref field) = value; } = true;
        public static bool EnableLobbyChat { get => Loaded(ref field); set => Loaded(ref field) = value; } = true;
        public static bool EnableLocalNotifcations { get => Loaded(ref field); set => Loaded(ref field) = value; } = true;
        public static bool EnableQuickstartButton { get => Loaded(ref field); set => Loaded(ref field) = value; }
        public static bool EnableFastResultsScreen { get => Loaded(ref field); set => Loaded(ref field) = value; }
        public static bool EnableAutoSkipPagesInResultScreen { get => Loaded(ref field); set => Loaded(ref field) = value; }
        public static bool EnableDailyBattlesWindowInResultScreen { get => Loaded(ref field); set => Loaded(ref field) = value; } = true;
        public static bool EnableDailyGiftsWindowAtStartScreen { get => Loaded(ref field); set => Loaded(ref field) = value; } = true;
        public static bool EnableAlertSameFleetSetupWindow { get => Loaded(ref field); set => Loaded(ref field) = value; } = true;
        public static bool EnableRedEnemyFlashing { get => Loaded(ref field); set => Loaded(ref field) = value; }
        public static bool EnableRedBadges { get => Loaded(ref field); set => Loaded(ref field) = value; } = true;
        public static bool EnableForceBlueprintLook { get => Loaded(ref field); set => Loaded(ref field) = value; }
        public static bool EnableWaterEffect { get => Loaded(ref field); set => Loaded(ref field) = value; } = true;
        public static bool EnableThickMiddleLineForVectorGrid { get => Loaded(ref field); set => Loaded(ref field) = value; }
        public static bool EnablePlayerPlateEffects { get => Loaded(ref field); set => Loaded(ref field) = value; } = true;
        public static bool OnlyShowLatestVersionStatistics { get => Loaded(ref field); set => Loaded(ref field) = value; }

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
        public static ChatType ChosenChatType { get => Loaded(ref field); set => Loaded(ref field) = value; }

        public static bool EnableActionCamView { get => !IsLowDisplaySettings && Loaded(ref actionCamera); set => Loaded(ref actionCamera) = value; }
        public static bool EnableWaterEffectForGrid { get => EnableWaterEffect && waterOnBoard; set => Loaded(ref waterOnBoard) = value; }

        /// <summary>What the player chose; his rank decides whether it holds.</summary>
        public static bool WantsHiddenFleetSetup { get => Loaded(ref field); set => Loaded(ref field) = value; }
    }
}
