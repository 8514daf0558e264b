namespace Quarvel.Corvane.Tests.Foundation;

public sealed class OptionsTests : GameTest
{
    const string Key = "opt_dat";

    [Fact]
    public void Settings_are_stored_in_their_order_and_come_back()
    {
        Options.Save();
        var stored = Json.AsRecord(Json.Read(PlayerPrefsWrapper.GetString(Key)));
        Assert.Equal(
            "go_prefSplitEnemy go_sound go_music go_vo go_vibra go_chatType gamePresentationStyle go_wordfilter go_lobbychat go_lnotif go_quickstart "
            + "go_redflash go_redbadge go_prefPortOrient go_rewvid go_actcamv go_fastresscrn go_skippagesrsltscrn go_forcebplook go_waterfx "
            + "go_waterfx_grid go_plate_fx co_iHpColAct co_iHpColInact co_idHitMarker co_aiAvatar",
            string.Join(' ', stored.Keys));
        Assert.Equal<object?>(["True", 0L, true, "14"], [stored["go_sound"], stored["go_chatType"], stored["go_waterfx"], stored["co_iHpColInact"]]);

        (Options.GameOptions.EnableSound, Options.GameOptions.EnableTurnAlarm, Options.GameOptions.EnableDailyBattlesWindowInResultScreen) =
            (false, true, false);
        Options.CustomizeOptions.HitMarkerId = 3;
        Options.CustomizeOptions.AIAvatar = new Avatar(AvatarType.PortraitPerson_5);
        Options.Save();
        RestartProcess();
        Assert.Equal(
            (false, true, false, 3, AvatarType.PortraitPerson_5),
            (Options.GameOptions.EnableSound, Options.GameOptions.EnableTurnAlarm, Options.GameOptions.EnableDailyBattlesWindowInResultScreen,
                Options.CustomizeOptions.HitMarkerId, Options.CustomizeOptions.AIAvatar.AvatarType));
    }

    [Theory]
    [InlineData("""{"go_sound":"false"}""", false)]
    [InlineData("""{"go_sound":0}""", false)]
    [InlineData("""{"go_sound":true}""", true)]
    [InlineData("""{"go_sound":"loud","go_music":1,"co_aiAvatar":"{\"t\":\"x\"}"}""", false)]
    [InlineData("""{"go_music":1}""", true)]
    public void A_switch_is_read_in_any_form(string stored, bool sounds)
    {
        PlayerPrefsWrapper.SetString(Key, stored);
        Assert.Equal((sounds, true), (Options.GameOptions.EnableSound, Options.GameOptions.EnableMusic));
        Assert.Equal(AvatarType.PortraitAIDefault, Options.CustomizeOptions.AIAvatar.AvatarType);
    }

    [Fact]
    public void What_overrules_a_setting_does_not_become_the_players_choice()
    {
        (Options.GameOptions.DisplaySettings, Options.GameOptions.EnableWaterEffect, ChatClient.ChatIsDisabled) = (DisplaySettings.Low, false, true);
        Assert.Equal(
            (false, false, ChatType.NoChat),
            (Options.GameOptions.EnableActionCamView, Options.GameOptions.EnableWaterEffectForGrid, Options.GameOptions.ChatType));
        Options.Save();
        RestartProcess();
        (Options.GameOptions.DisplaySettings, Options.GameOptions.EnableWaterEffect) = (DisplaySettings.High, true);
        Assert.Equal(
            (true, true, ChatType.FreeChat),
            (Options.GameOptions.EnableActionCamView, Options.GameOptions.EnableWaterEffectForGrid, Options.GameOptions.ChatType));
    }

    [Fact]
    public void Only_a_change_of_rewarded_videos_is_told()
    {
        var told = new List<(bool New, bool Old)>();
        Options.OnOptionChangedRewardedVideo += value => told.Add((value, Options.GameOptions.EnableRewardedVideo));
        Options.GameOptions.EnableRewardedVideo = true;
        Options.GameOptions.EnableRewardedVideo = false;
        Assert.Equal([(false, true)], told);
    }

    [Theory]
    [InlineData(19, false, false)]
    [InlineData(20, false, true)]
    [InlineData(1, true, true)]
    public void Hiding_the_fleet_is_for_admirals_and_those_whom_the_server_allows(int rank, bool isAllowed, bool isUnlocked)
    {
        Options.GameOptions.AllowHideFleetSetup = isAllowed;
        Options.GameOptions.HideFleetSetupFromOpponent = true;
        Assert.Equal(isUnlocked, Options.GameOptions.OpponentHasHiddenFleetSetupClearance(rank));
        Assert.Equal(isAllowed, Options.GameOptions.HideFleetSetupFromOpponent);
        RemoteConfigManager.DisableHideFleetSetupOption = true;
        Assert.False(Options.GameOptions.HideFleetSetupFromOpponent);
    }

    [Fact]
    public void The_chats_settings_can_be_locked()
    {
        Assert.True(Options.GameOptions.OpensChatProtection("anything"));
        Options.GameOptions.ChatProtectionPassword = "Trafalgar";
        RestartProcess();
        Assert.True(Options.GameOptions.ChatProtectionEnabled);
        Assert.Equal((true, false), (Options.GameOptions.OpensChatProtection("Trafalgar"), Options.GameOptions.OpensChatProtection("trafalgar")));
        Assert.DoesNotContain("Trafalgar", File.ReadAllText(Path.Combine(DataFolder, "preferences.json")), StringComparison.Ordinal);
        Options.GameOptions.ChatProtectionPassword = null;
        Assert.False(Options.GameOptions.ChatProtectionEnabled);
    }
}
