/*
 * Passes the game options through StoredFields, with one line for each key. Visit serves both
 * directions: it hands over the present value and assigns the result, and IsReading tells the
 * directions apart where they must differ. The method chosen on each line decides the stored form,
 * so changing it changes the document.
 */
namespace Quarvel.Corvane;

public static partial class Options
{
    public static partial class GameOptions
    {
        /// <summary>Some switches are written as text; the readers of these documents take both.</summary>
        internal static void Visit(StoredFields fields)
        {
            PreferSplitviewOnEnemyTurn = fields.SwitchAsText("go_prefSplitEnemy", PreferSplitviewOnEnemyTurn);
            EnableSound = fields.SwitchAsText("go_sound", EnableSound);
            EnableMusic = fields.SwitchAsText("go_music", EnableMusic);
            EnableVoiceOver = fields.SwitchAsText("go_vo", EnableVoiceOver);
            EnableTurnAlarm = fields.RareSwitch("go_turnAlarm", EnableTurnAlarm);
            EnableVibration = fields.SwitchAsText("go_vibra", EnableVibration);
            ChosenChatType = fields.Choice("go_chatType", ChosenChatType);
            // The present value comes from the property, but the result goes straight into the
            // field and passes by the property's setter.
            display = fields.Choice("gamePresentationStyle", DisplaySettings);
            EnableChatWordFilter = fields.Switch("go_wordfilter", EnableChatWordFilter);
            EnableLobbyChat = fields.Switch("go_lobbychat", EnableLobbyChat);
            EnableLocalNotifcations = fields.Switch("go_lnotif", EnableLocalNotifcations);
            EnableQuickstartButton = fields.Switch("go_quickstart", EnableQuickstartButton);
            // When reading, the fallback is the screen's orientation, so a document without this
            // entry turns flashing on in landscape only. When writing, the player's present choice
            // is handed over.
            EnableRedEnemyFlashing = fields.Switch("go_redflash", fields.IsReading ? Host.Current.Screen.IsLandscape : EnableRedEnemyFlashing);
            EnableRedBadges = fields.Switch("go_redbadge", EnableRedBadges);
            prefersPortrait = fields.Switch("go_prefPortOrient", prefersPortrait);
            // Held in a local first, because the property's setter should run only when a document
            // is read. A writing pass hands over the field and assigns nothing.
            var showsVideos = fields.Switch("go_rewvid", rewardedVideo);
            if (fields.IsReading)
                EnableRewardedVideo = showsVideos;
            actionCamera = fields.Switch("go_actcamv", actionCamera);
            EnableFastResultsScreen = fields.Switch("go_fastresscrn", EnableFastResultsScreen);
            EnableAutoSkipPagesInResultScreen = fields.Switch("go_skippagesrsltscrn", EnableAutoSkipPagesInResultScreen);
            EnableForceBlueprintLook = fields.Switch("go_forcebplook", EnableForceBlueprintLook);
            EnableWaterEffect = fields.Switch("go_waterfx", EnableWaterEffect);
            waterOnBoard = fields.Switch("go_waterfx_grid", waterOnBoard);
            EnablePlayerPlateEffects = fields.Switch("go_plate_fx", EnablePlayerPlateEffects);
            OnlyShowLatestVersionStatistics = fields.RareSwitch("go_onlyLatestStats", OnlyShowLatestVersionStatistics);
            WantsHiddenFleetSetup = fields.RareSwitch("go_hideFleetSetup", WantsHiddenFleetSetup);
            // The key speaks of hiding and the property of showing. With usual: true the call
            // names the shown window as the ordinary state, unlike the rare switches above, which
            // leave that argument out.
            EnableDailyBattlesWindowInResultScreen = fields.RareSwitch("go_hideDailyBattlesWindowInRS", EnableDailyBattlesWindowInResultScreen, usual: true);
            EnableDailyGiftsWindowAtStartScreen = fields.RareSwitch("go_hideDailyGiftsWindowAtStart", EnableDailyGiftsWindowAtStartScreen, usual: true);
            EnableAlertSameFleetSetupWindow = fields.RareSwitch("go_hideAlertSameFleetSetupWindow", EnableAlertSameFleetSetupWindow, usual: true);
            EnableThickMiddleLineForVectorGrid = fields.RareSwitch("go_vectorGrid_thickMiddleLine", EnableThickMiddleLineForVectorGrid);
        }
    }
}
