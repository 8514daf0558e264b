namespace Quarvel.Corvane.Tests.Profiles;

/// <summary>What the player owns, and what he can pay with.</summary>
public sealed class CollectionTests : GameTest
{
    static Profile Player => Profile.Instance;

    [Fact]
    public void A_newcomer_owns_the_neutral_ships_and_whatever_stands_for_nothing()
    {
        Assert.Equal((6, 0, 1), (Player.Blueprints.Count, Player.Medals.Count, Player.HitMarkers.Count));
        Assert.All(Player.Blueprints, static blueprint => Assert.True(blueprint.IsCompleted));
        Assert.True(Player.Emblems.Has(0) && Player.Frames.Has(0) && Player.HitMarkers.Has(0) && Player.AwardedTitles.Has(0));
        Assert.False(Player.Frames.Has(3));
    }

    [Fact]
    public void What_is_won_is_held_once_and_kept()
    {
        var won = new List<int>();
        Player.Emblems.Added += emblem => won.Add(emblem.Id);
        Assert.True(Player.Emblems.Add(new Emblem(12) { IsNew = true }));
        Assert.False(Player.Emblems.Add(new Emblem(12)));
        Assert.Equal([12], won);
        RestartProcess(saves: true);
        Assert.True(Player.Emblems.Get(12)!.IsNew);
        Player.Emblems.Remove(Player.Emblems[0]);
        Assert.False(Player.Emblems.Has(12));
    }

    [Fact]
    public void An_adornment_that_stands_for_none_is_not_held()
    {
        PlayerPrefsWrapper.SetString("emblems", """[{"id":0},{"id":7}]""");
        Player.Init();
        Assert.Equal([7], Player.Emblems.Select(static emblem => emblem.Id));
    }

    [Fact]
    public void A_damaged_entry_costs_none_of_the_others()
    {
        PlayerPrefsWrapper.SetString("medals", """[{"t":3,"c":"2"},5,{"t":4,"c":"1"}]""");
        Player.Init();
        Assert.Equal([3, 4], Player.Medals.Select(static medal => (int)medal.MedalType));
        Assert.True(StoredDocument.HasUntoldDamage);
    }

    [Fact]
    public void A_ship_with_all_its_plans_is_the_players_for_good()
    {
        var destroyer = new Blueprint(new Record { ["ut"] = (long)UnitType.Destroyer, ["ft"] = 4L, ["ca"] = "299" });
        Assert.False(destroyer.IsCompleted || destroyer.ToDictionary().ContainsKey("exp"));
        destroyer.CurrentAmount = 310;
        Assert.Equal((true, 300, 0), (destroyer.IsCompleted, destroyer.DisplayAmount, destroyer.RemainingBlueprints));
        (destroyer.Experience.XP, destroyer.PreferredPaintJobShortCode) = (5_000_000_000, "P1_V2");
        var copy = new Blueprint(destroyer.ToDictionary());
        Assert.Equal((5_000_000_000, "P1_V2", true), (copy.Experience.XP, copy.PreferredPaintJobShortCode, copy.IsCompleted));
        Assert.False(destroyer.ToDictionary(isForOthers: true).ContainsKey("prefPaintJob"));

        var special = new Blueprint(UnitType.Cruiser, FleetType.German, 5) { CurrentAmount = 10_000 };
        Assert.False(special.IsCompleted);
        special.Complete();
        Assert.Equal((true, 600), (special.IsCompleted, special.CurrentAmount));
    }

    [Fact]
    public void Plans_found_offline_count_until_the_server_has_heard_of_them()
    {
        var told = new List<int>();
        FreeBlueprintCurrency.Set(100);
        FreeBlueprintCurrency.OnAmountChanged += told.Add;
        FreeBlueprintCurrency.UpdateUnprocessed([Universal(25), new Loot(default, 0, UnitType.Carrier, FleetType.US, LootType.Grid) { Amount = 7 }]);
        RestartProcess(saves: true);
        Record first = [], second = [];
        FoundBlueprints.Tell(first);
        FreeBlueprintCurrency.UpdateUnprocessed([Universal(3)]);
        FoundBlueprints.Tell(second);
        Assert.Equal(("25", Json.Write(first)), (first["unprocupbs"], Json.Write(second)));
        FoundBlueprints.Confirm(second);
        FoundBlueprints.Confirm(first);
        FreeBlueprintCurrency.Set(125);
        Assert.Equal((128, 3), (FreeBlueprintCurrency.Amount, FoundBlueprints.Count));
        GoldCurrency.Set(5);
        Assert.Equal((5, 0), (GoldCurrency.Amount, EventCoinCurrency.Amount));
        Assert.Equal([125], told);

        static Loot Universal(int amount) => new(default, 0, UnitType.Battleship, FleetType.Neutral, LootType.Grid)
        {
            IsUniversalBlueprint = true, Amount = amount,
        };
    }

    [Fact]
    public void The_server_judges_a_player_after_a_hundred_matches()
    {
        var states = new List<HonorState>();
        Honor.OnHonorStateChanged += states.Add;
        Honor.ImportData(new() { ["HonorFinishedGames"] = 90L, ["HonorUnfinishedGames"] = 7L, ["HonorSurrenderedGames"] = 2L });
        Assert.Equal(HonorState.Undefined, Honor.GetHonorState(10, showUndefined: true));
        Honor.ImportData(new() { ["HonorUnfinishedGames"] = 8L, ["HonorState"] = -1L });
        Assert.Equal((92f, HonorState.Honorable), (Honor.HonorRate, Honor.GetHonorState(Honor.HonorRate, showUndefined: true)));
        Assert.True(Honor.IsChatDisabled && !Honor.IsBanishedMatchmaking);
        Honor.Forget();
        Assert.Equal([HonorState.Dishonorable, HonorState.Undefined], states);
    }
}
