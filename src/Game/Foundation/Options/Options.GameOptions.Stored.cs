namespace Quarvel.Corvane;

public static partial class Options
{
    public static partial class GameOptions
    {
        /// <summary>Some switches are written as text; the readers of these documents take both.</summary>
        internal static void Visit(StoredFields fields)
        {
            splitView = fields.SwitchAsText("go_prefSplitEnemy", splitView);
            sound = fields.SwitchAsText("go_sound", sound);
            music = fields.SwitchAsText("go_music", music);
            voiceOver = fields.SwitchAsText("go_vo", voiceOver);
            turnAlarm = fields.RareSwitch("go_turnAlarm", turnAlarm);
            vibration = fields.SwitchAsText("go_vibra", vibration);
            chat = fields.Choice("go_chatType", chat);
            display = fields.Choice("gamePresentationStyle", DisplaySettings);
            wordFilter = fields.Switch("go_wordfilter", wordFilter);
            lobbyChat = fields.Switch("go_lobbychat", lobbyChat);
            notifications = fields.Switch("go_lnotif", notifications);
            quickstart = fields.Switch("go_quickstart", quickstart);
            redFlashing = fields.Switch("go_redflash", fields.IsReading ? Host.Current.Screen.IsLandscape : redFlashing);
            redBadges = fields.Switch("go_redbadge", redBadges);
            prefersPortrait = fields.Switch("go_prefPortOrient", prefersPortrait);
            var showsVideos = fields.Switch("go_rewvid", rewardedVideo);
            if (fields.IsReading)
                EnableRewardedVideo = showsVideos;
            actionCamera = fields.Switch("go_actcamv", actionCamera);
            fastResults = fields.Switch("go_fastresscrn", fastResults);
            skipResultPages = fields.Switch("go_skippagesrsltscrn", skipResultPages);
            blueprintLook = fields.Switch("go_forcebplook", blueprintLook);
            water = fields.Switch("go_waterfx", water);
            waterOnBoard = fields.Switch("go_waterfx_grid", waterOnBoard);
            plateEffects = fields.Switch("go_plate_fx", plateEffects);
            onlyLatestStatistics = fields.RareSwitch("go_onlyLatestStats", onlyLatestStatistics);
            hideFleet = fields.RareSwitch("go_hideFleetSetup", hideFleet);
            dailyBattlesWindow = fields.RareSwitch("go_hideDailyBattlesWindowInRS", dailyBattlesWindow, usual: true);
            dailyGiftsWindow = fields.RareSwitch("go_hideDailyGiftsWindowAtStart", dailyGiftsWindow, usual: true);
            sameFleetWindow = fields.RareSwitch("go_hideAlertSameFleetSetupWindow", sameFleetWindow, usual: true);
            thickMiddleLine = fields.RareSwitch("go_vectorGrid_thickMiddleLine", thickMiddleLine);
        }
    }
}
