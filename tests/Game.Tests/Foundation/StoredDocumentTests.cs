namespace Quarvel.Corvane.Tests.Foundation;

public sealed class StoredDocumentTests : SceneTest
{
    const string Key = "Statistics_2_1";

    /// <summary>What is damaged comes from the copy before; without one, it costs no more than itself.</summary>
    [Theory]
    [InlineData("\"w\":\"658\"", "\"w\":\"6x8\"", true, 657, 40)]
    [InlineData("\"w\":\"658\"", "\"w\":\"6x8\"", false, 0, 40)]
    [InlineData("\"w\":\"658\"", "\"w\":{}", false, 0, 40)]
    [InlineData("\"dft_csd\":[658", "\"dft_csd\":[\"x\"", false, 658, 40)]
    [InlineData("\"w\":\"658\"", "\"w\":\"658", true, 657, 40)]
    [InlineData("\"w\":\"658\"", "\"w\":\"658", false, 0, 0)]
    public void A_damaged_entry_never_costs_the_others(string whole, string damaged, bool hasCopy, int wins, int losses)
    {
        foreach (var won in hasCopy ? [657, 658] : new[] { 658 })
        {
            var counters = new Record { ["w"] = $"{won}", ["l"] = "40", ["dft_csd"] = new[] { won, 0 } };
            var fleets = new Record { ["fst1"] = new Record { ["rt1"] = counters } };
            StoredDocument.Write(Key, new Record { ["sp"] = new Record { ["d1"] = fleets } });
            PlayerPrefsWrapper.Save();
        }
        var text = PlayerPrefsWrapper.GetString(Key);
        Assert.Contains(whole, text, StringComparison.Ordinal);
        var file = Path.Combine(DataFolder, "preferences.json");
        File.WriteAllText(file, File.ReadAllText(file).Replace(Escaped(whole), Escaped(damaged), StringComparison.Ordinal));
        RestartProcess();
        if (damaged.Contains("{}", StringComparison.Ordinal))
            ExpectError("not defined");
        var total = Profile.Instance.Statistics.SinglePlayer.Total;
        Assert.Equal((wins, losses), (total.Wins, total.Losses));
        Assert.True(StoredDocument.HasUntoldDamage);
        Assert.Equal(text.Replace(whole, damaged, StringComparison.Ordinal), PlayerPrefsWrapper.GetString(Key + "_damaged"));

        static string Escaped(string json) => json.Replace("\"", "\\u0022", StringComparison.Ordinal);
    }

    [Fact]
    public void A_fleet_with_other_ships_than_it_says_gives_way_once()
    {
        var spoiled = FleetSetup.ClassicDefault();
        spoiled.FleetSetupType = FleetSetupType.Standard;
        PlayerPrefsWrapper.SetString("curFleetSetup_standard", spoiled.JsonData);
        Assert.True(Profile.GetCurrentFleetSetup(FleetSetupType.Standard).CompareIsSame(FleetSetup.StandardDefault()));
        Assert.Equal(spoiled.JsonData, PlayerPrefsWrapper.GetString("curFleetSetup_standard_damaged"));
        StoredDocument.HasUntoldDamage = false;
        _ = Profile.GetCurrentFleetSetup(FleetSetupType.Standard);
        Assert.False(StoredDocument.HasUntoldDamage);
    }
}
