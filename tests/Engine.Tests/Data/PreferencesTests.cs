namespace Brinewake.Engine.Tests;

public sealed class PreferencesTests : SceneTest
{
    [Fact]
    public void Values_keep_their_type_and_survive_the_process_once_saved()
    {
        var before = Host.Preferences;
        before.Set("name", "Ida \"<b>\" ä");
        before.Set("whole", 42);
        before.Set("long", long.MaxValue);
        before.Set("float", 0.1f);
        before.Set("double", 1e-9);
        before.Set("flag", true);
        before.Save();
        before.Set("whole", 43);
        RestartProcess();
        var after = Host.Preferences;
        Assert.Equal("Ida \"<b>\" ä", after.Get("name", ""));
        Assert.Equal(42, after.Get("whole", 0));
        Assert.Equal(long.MaxValue, after.Get("long", 0L));
        Assert.Equal(0.1f, after.Get("float", 0f));
        Assert.Equal(1e-9, after.Get("double", 0d));
        Assert.True(after.Get("flag", false));
        Assert.Equal(7L, after.Get("whole", 7L));
    }

    [Fact]
    public void Values_that_JSON_has_no_words_for_are_kept_too()
    {
        Host.Preferences.Set("cut", "Ida \ud83d");
        Host.Preferences.Set("endless", double.PositiveInfinity);
        Host.Preferences.Set("none", float.NaN);
        Host.Preferences.Save();
        RestartProcess();
        Assert.StartsWith("Ida ", Host.Preferences.Get("cut", ""), StringComparison.Ordinal);
        Assert.Equal((double.PositiveInfinity, float.NaN), (Host.Preferences.Get("endless", 0d), Host.Preferences.Get("none", 0f)));
    }

    [Fact]
    public void A_change_is_kept_from_the_end_of_its_frame_on_and_several_together_or_not_at_all()
    {
        Host.Preferences.Set("small", 1);
        Step();
        Host.Preferences.SaveTogether(() =>
        {
            Host.Preferences.Delete("small");
            Host.Preferences.Save();
            Assert.Contains("small", File.ReadAllText(Path.Combine(DataFolder, "preferences.json")), StringComparison.Ordinal);
            Host.Preferences.Set("large", 2);
        });
        RestartProcess();
        Assert.Equal((false, 2), (Host.Preferences.Has("small"), Host.Preferences.Get("large", 0)));
    }

    [Fact]
    public void A_damaged_file_is_set_aside_and_what_can_be_read_is_kept()
    {
        Host.Preferences.Set("first", "kept");
        Host.Preferences.Set("second", "lost");
        Host.Preferences.Save();
        var file = Path.Combine(DataFolder, "preferences.json");
        File.WriteAllText(file, File.ReadAllText(file).Replace("\"lost\"", "\"lo", StringComparison.Ordinal));
        RestartProcess();
        Assert.Equal("kept", Host.Preferences.Get("first", ""));
        Assert.False(Host.Preferences.Has("second"));
        Assert.Contains(Said, line => line.Contains("is damaged", StringComparison.Ordinal));
        Assert.Single(Directory.GetFiles(DataFolder, "preferences.damaged-*"));
    }
}
