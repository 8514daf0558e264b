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
    public void What_a_frame_has_changed_is_stored_before_it_shows()
    {
        using var screen = new Screen(DataFolder);
        screen.Preferences.Set("shot", 1);
        screen.Step();
        Assert.Contains("shot", screen.Seen, StringComparison.Ordinal);
    }

    [Fact]
    public void Frames_run_on_while_a_slow_disk_works_and_wait_only_for_what_nobody_could_guess()
    {
        using var slow = new Screen(DataFolder, TimeSpan.FromSeconds(0.3));
        var (frames, stored) = (0, "");
        slow.Preferences.Set("target", 1);
        slow.Preferences.Follow();
        slow.Preferences.WhenStored(() => stored = slow.Read());
        for (; stored.Length == 0; frames++)
            slow.Step();
        Assert.True(frames > 10, $"Only {frames} frames have passed.");
        Assert.Contains("target", stored, StringComparison.Ordinal);
        slow.Preferences.Set("wish", 1);
        slow.Step();
        Assert.Contains("wish", slow.Seen, StringComparison.Ordinal);
    }

    /// <summary>Looks at the file at the moment when a player would see the frame.</summary>
    sealed class Screen(string folder, TimeSpan delay = default) : HeadlessHost(new HostSettings
    {
        DataFolder = folder, DiskDelay = delay, RunsOnWhileSaving = delay > TimeSpan.Zero,
    })
    {
        public string Seen { get; private set; } = "";
        string Path => System.IO.Path.Combine(folder, "preferences.json");
        public string Read() => File.Exists(Path) ? File.ReadAllText(Path) : "";
        protected override void Show() => Seen = Read();
    }

    /// <summary>Wherever a byte is wrong, it costs its own entry at most, and that one goes back to what it was a save earlier.</summary>
    [Fact]
    public void A_damaged_file_is_set_aside_and_costs_one_entry_at_most()
    {
        var (file, earlier) = (Path.Combine(DataFolder, "preferences.json"), Path.Combine(DataFolder, "preferences.earlier.json"));
        foreach (var age in new[] { "old", "new" })
        {
            foreach (var key in new[] { "first", "second", "third" })
                Host.Preferences.Set(key, age);
            Host.Preferences.Save();
        }
        var (whole, wholeEarlier) = (File.ReadAllBytes(file), File.ReadAllBytes(earlier));
        for (var at = 0; at < whole.Length; at++)
        {
            var damaged = whole.ToArray();
            damaged[at] = (byte)'"';
            File.WriteAllBytes(file, damaged);
            File.WriteAllBytes(earlier, wholeEarlier);
            RestartProcess();
            string[] values = [Host.Preferences.Get("first", ""), Host.Preferences.Get("second", ""), Host.Preferences.Get("third", "")];
            // The end of a line belongs to two entries.
            Assert.InRange(values.Count(static value => value == "new"), whole[at] == '\n' ? 1 : 2, 3);
            Assert.DoesNotContain("", values);
        }
        Assert.NotEmpty(Directory.GetFiles(DataFolder, "preferences.damaged-*"));
    }

    [Fact]
    public void A_disk_that_refuses_is_named_once_and_asked_again()
    {
        ExpectError("could not be saved");
        var inTheWay = Directory.CreateDirectory(Path.Combine(DataFolder, "preferences.json.new"));
        Host.Preferences.Set("late", 1);
        Host.Preferences.Save();
        Host.Preferences.Save();
        Assert.True(Host.Preferences.IsRefused);
        Assert.Single(Said, static line => line.Contains("could not be saved", StringComparison.Ordinal));
        inTheWay.Delete();
        Step(seconds: 11);
        Assert.False(Host.Preferences.IsRefused);
        RestartProcess();
        Assert.Equal(1, Host.Preferences.Get("late", 0));
    }
}
