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
