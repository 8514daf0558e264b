/*
 * Moves the game options between their fields and a stored record. Read takes each entry with a
 * fallback, mostly the field's present value, so an absent entry changes little. Write puts the
 * options back under the same keys, some as text, some as switches and some only when they differ
 * from the ordinary. A new option needs a line in both methods, with the same key.
 */
namespace Quarvel.Corvane;

public static partial class Options
{
    public static partial class GameOptions
    {
        internal static void Read(RecordReader stored)
        {
            splitView = stored.Bool("go_prefSplitEnemy", splitView);
            sound = stored.Bool("go_sound", sound);
            music = stored.Bool("go_music", music);
            voiceOver = stored.Bool("go_vo", voiceOver);
            turnAlarm = stored.Bool("go_turnAlarm", turnAlarm);
            vibration = stored.Bool("go_vibra", vibration);
            chat = (ChatType)stored.Int("go_chatType", (int)chat);
            wordFilter = stored.Bool("go_wordfilter", wordFilter);
            lobbyChat = stored.Bool("go_lobbychat", lobbyChat);
            notifications = stored.Bool("go_lnotif", notifications);
            quickstart = stored.Bool("go_quickstart", quickstart);
            // The fallback here is the screen's orientation and not the present value: without the
            // entry, flashing is on in landscape and off in portrait.
            redFlashing = stored.Bool("go_redflash", Host.Current.Screen.IsLandscape);
            redBadges = stored.Bool("go_redbadge", redBadges);
            actionCamera = stored.Bool("go_actcamv", actionCamera);
            fastResults = stored.Bool("go_fastresscrn", fastResults);
            skipResultPages = stored.Bool("go_skippagesrsltscrn", skipResultPages);
            blueprintLook = stored.Bool("go_forcebplook", blueprintLook);
            water = stored.Bool("go_waterfx", water);
            waterOnBoard = stored.Bool("go_waterfx_grid", waterOnBoard);
            thickMiddleLine = stored.Bool("go_vectorGrid_thickMiddleLine", thickMiddleLine);
            plateEffects = stored.Bool("go_plate_fx", plateEffects);
            // Asked for first, because a missing entry must leave the field as it is; the fallback
            // 0 would otherwise set it to High.
            if (stored.Has("gamePresentationStyle"))
                display = (DisplaySettings)stored.Int("gamePresentationStyle", 0);
            prefersPortrait = stored.Bool("go_prefPortOrient", prefersPortrait);
            // Set through the property, so that its setter runs on reading; the lines around it
            // set their fields directly.
            EnableRewardedVideo = stored.Bool("go_rewvid", rewardedVideo);
            onlyLatestStatistics = stored.Bool("go_onlyLatestStats", onlyLatestStatistics);
            hideFleet = stored.Bool("go_hideFleetSetup", hideFleet);
            // The record says "hide" where the field says "show", so both the fallback and the
            // result are negated. With the field true and no entry, the fallback is false and the
            // result true again, which leaves the field unchanged.
            dailyBattlesWindow = !stored.Bool("go_hideDailyBattlesWindowInRS", !dailyBattlesWindow);
            dailyGiftsWindow = !stored.Bool("go_hideDailyGiftsWindowAtStart", !dailyGiftsWindow);
            sameFleetWindow = !stored.Bool("go_hideAlertSameFleetSetupWindow", !sameFleetWindow);
        }

        /// <summary>Some switches are written as text; the readers of these documents take both.</summary>
        internal static void Write(Record record)
        {
            record["go_prefSplitEnemy"] = Text(splitView);
            record["go_sound"] = Text(sound);
            record["go_music"] = Text(music);
            record["go_vo"] = Text(voiceOver);
            record.AddIfTrue("go_turnAlarm", turnAlarm);
            record["go_vibra"] = Text(vibration);
            record["go_chatType"] = (long)chat;
            // Taken from the property and not from the field that Read sets, so the record gets
            // the setting as the property reports it.
            record["gamePresentationStyle"] = (long)DisplaySettings;
            record["go_wordfilter"] = wordFilter;
            record["go_lobbychat"] = lobbyChat;
            record["go_lnotif"] = notifications;
            record["go_quickstart"] = quickstart;
            record["go_redflash"] = redFlashing;
            record["go_redbadge"] = redBadges;
            record["go_prefPortOrient"] = prefersPortrait;
            record["go_rewvid"] = rewardedVideo;
            record["go_actcamv"] = actionCamera;
            record["go_fastresscrn"] = fastResults;
            record["go_skippagesrsltscrn"] = skipResultPages;
            record["go_forcebplook"] = blueprintLook;
            record["go_waterfx"] = water;
            record["go_waterfx_grid"] = waterOnBoard;
            record["go_plate_fx"] = plateEffects;
            record.AddIfTrue("go_onlyLatestStats", onlyLatestStatistics);
            record.AddIfTrue("go_hideFleetSetup", hideFleet);
            // Negated to match Read: a window switched off is false here, is written as true under
            // "hide", and comes back as false.
            record.AddIfTrue("go_hideDailyBattlesWindowInRS", !dailyBattlesWindow);
            record.AddIfTrue("go_hideDailyGiftsWindowAtStart", !dailyGiftsWindow);
            record.AddIfTrue("go_hideAlertSameFleetSetupWindow", !sameFleetWindow);
            record.AddIfTrue("go_vectorGrid_thickMiddleLine", thickMiddleLine);

            // Gives "True" or "False" with a capital letter, the same in all languages.
            static string Text(bool value) => value ? bool.TrueString : bool.FalseString;
        }
    }
}
