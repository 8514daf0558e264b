/*
 * Prints figures that need no window: the time of a whole match, of random placements, of a
 * player's record and of booking a match in a full career, and how many shots each captain needs.
 * Each of these works in a host from NewHost with a data folder of its own, and those that need a
 * match call Start with a fixed seed. PrintMatch steps until the results are shown, while
 * PrintCaptain goes around the match and lets Shoot apply each shot by hand.
 */
using System.Diagnostics;

namespace Brinewake.Bench;

/// <summary>How fast a match runs without a picture, how fast the captains think, and how well they shoot.</summary>
static class MatchFigures
{
    const int Boards = 1000;
    const int Placements = 5000;

    public static void Print()
    {
        PrintMatch();
        foreach (var composition in new[] { FleetSetupType.Standard, FleetSetupType.Classic, FleetSetupType.Russian })
            PrintPlacement(composition);
        PrintRecord();
        PrintCareer();
        foreach (var level in new[] { Difficulty.Easy, Difficulty.Medium, Difficulty.Hard })
            PrintCaptain(level);
    }

    /// <summary>
    /// Seeds 0 to 4 give the five matches. Setting up is not timed, and the median is the third of
    /// the sorted times.
    /// </summary>
    static void PrintMatch()
    {
        var times = new Figure(5);
        for (var run = 0; run < 5; run++)
        {
            using var host = NewHost();
            var screens = Start(host, Difficulty.Medium, run);
            var watch = Stopwatch.StartNew();
            while (!screens.AreResultsShown)
                host.Step();
            times.Add(watch.Elapsed.TotalMilliseconds);
        }
        Figure.Print("A one-shot match against medium, without a picture", times.Median, "ms", "under 1500");
    }

    /// <summary>A random placement of ships that must keep their distance.</summary>
    static void PrintPlacement(FleetSetupType composition)
    {
        using var host = NewHost();
        Profile.SetCurrentRuleSetExtensionKeepDistanceIsEnabled(true);
        var board = Grid.Create(null, 1);
        board.CreateAndPlaceFleet(FleetSetup.DefaultFleetSetup(composition), addList: null);
        var times = new List<double>();
        for (var i = 0; i < Placements; i++)
        {
            var watch = Stopwatch.StartNew();
            board.PlaceFleetRandom();
            times.Add(watch.Elapsed.TotalMilliseconds);
        }
        times.Sort();
        Figure.Print($"{composition}: a random placement that keeps distance", times[Placements / 2], "ms", "under 1");
        // Multiplied first, as 999 / 1000 would be 0 in whole numbers: 5000 * 999 / 1000 = 4995,
        // which only four of the sorted times follow.
        Figure.Print("  99.9 % of them", times[Placements * 999 / 1000], "ms", "under 5");
    }

    static void PrintRecord()
    {
        using var host = NewHost();
        var player = Profile.GetPlayerData();
        var times = new Figure(500);
        for (var i = 0; i < 500; i++)
        {
            var watch = Stopwatch.StartNew();
            _ = new HumanPlayerData((OrderedDictionary<string, object?>)Json.Read(player.ToJson())!);
            times.Add(watch.Elapsed.TotalMilliseconds);
        }
        Figure.Print("A player's record written and read", times.Median, "ms", "under 0.25");
    }

    /// <summary>The end of a match, until all that it changes is on the disk, for somebody who has everything and has counted everything.</summary>
    static void PrintCareer()
    {
        const int matches = 40;
        using var host = NewHost();
        AchievementsManager.Watch();
        // DeafLine signs in at once and then stays silent, so the booking is timed without any
        // answer.
        var manager = new SceneObject("Backend").Add(new CloudBackendManager(new DeafLine()) { Answers = Quarvel.Corvane.Interface.ServerAnswers.Make() });
        manager.Reconnect(static () => { }, static _ => { });
        // The id that DeafLine signs in with; the queued calls are looked up by the same one
        // below.
        manager.Kept.BelongTo("me");
        var career = Profile.Instance.Statistics;
        var counters = (OrderedDictionary<string, object?>)Json.Read("""
            {"w":"658","l":"340","d":"7","h":"31000","m":"40211","bs":"9400","ts":"3200400","mwr":"31","rwr":"2","fsh":"90","lg":"61","fg":"9",
            "c_vm":40,"dft_csd":[9,9,9,9,9,9,9]}
            """)!;
        // Gives the same counters to the sets of all three kinds of play, so that each booking has
        // full records to deal with.
        foreach (var set in career.SinglePlayer.Sets.Concat(career.PlayWithFriends.Sets).Concat(career.LocalMultiplayer.Sets))
            set.FromDictionary(counters);
        career.Save();
        foreach (var nation in Enum.GetValues<FleetType>())
        {
            for (var kind = 0; kind < Blueprint.KindsOfShips; kind++)
                Profile.Instance.Blueprints.GetOrAdd(((UnitType)kind, nation, 0), () => new Blueprint((UnitType)kind, nation)).Complete();
        }
        Profile.Instance.Blueprints.Save();
        Profile.UpdateMedals([.. Enum.GetValues<MedalType>().Select(static type => new Medal(type))]);
        var times = new Figure(matches);
        for (var i = 0; i < matches; i++)
        {
            var screens = Start(host, Difficulty.Medium, i);
            while (GameStateManager.Instance.Turn < 1)
                host.Step();
            // Sinks the enemy fleet by hand, so that the match can be ended without playing it
            // out.
            Player.MyOpponent!.ListUnits.ForEach(static unit => unit.Hitpoints = 0);
            var watch = Stopwatch.StartNew();
            GameStateManager.Instance.GameStateMachine!.HandleGameOver();
            times.Add(watch.Elapsed.TotalMilliseconds);
            // Not timed: clears the match away, so that the next Start does not meet its setup,
            // manager and screens. The call left for "me" is removed by hand because DeafLine
            // never answers one, and calls would pile up from round to round.
            GameSetup.Kill();
            GameStateManager.Instance.Owner.Destroy();
            screens.Owner.Destroy();
            MatchCalls.Remove(MatchCalls.FindNext("me")!);
            host.Step();
        }
        Figure.Print("A match booked in a full career, on the disk", times.Median, "ms", "under 16");

        var kept = KeptDocuments.Make();
        // Confirms each change until none is left, so that the looks below time the case in which
        // FindChange returns null.
        while (kept.FindChange() is { } change)
            kept.Confirm(change);
        var looks = new Figure(100);
        for (var i = 0; i < 100; i++)
        {
            var watch = Stopwatch.StartNew();
            _ = kept.FindChange();
            looks.Add(watch.Elapsed.TotalMilliseconds);
        }
        Figure.Print("A look for what the server lacks of that career", looks.Median, "ms", "under 2");
    }

    /// <summary>
    /// Lets a captain shoot at 1000 random fleets, one after the other, in a single match that is
    /// not stepped after Start. Shots divided by boards give the printed mean: 63000 shots would be
    /// 63.
    /// </summary>
    static void PrintCaptain(Difficulty level)
    {
        using var host = NewHost();
        RemoteConfigManager.WonGamesUntilEasyAiStopsLosing = 0;
        Start(host, level, seed: 1);
        var (captain, player) = (Player.MyOpponent!.Ai!, Player.MyPlayer!);
        long shots = 0;
        var longest = 0.0;
        var thinking = new Stopwatch();
        for (var i = 0; i < Boards; i++)
        {
            // Markers, places, hitpoints and the captain are all renewed, or the last board would
            // carry over into this one. ToArray keeps the walk apart from the list of children
            // while they are destroyed.
            foreach (var marker in player.Grid.GetGridMarkerParent().Children.ToArray())
                marker.Destroy();
            player.Grid.PlaceFleetRandom();
            player.ListUnits.ForEach(static unit => unit.Hitpoints = unit.Size);
            captain.Init(Player.MyOpponent);
            while (player.RemainingShips > 0)
            {
                var before = thinking.Elapsed;
                thinking.Start();
                var tile = captain.GetTargetTile()!;
                thinking.Stop();
                longest = Math.Max(longest, (thinking.Elapsed - before).TotalMilliseconds);
                shots++;
                Shoot(captain, tile);
            }
        }
        Figure.Print(
            $"{level}: shots to sink a standard fleet", shots / (double)Boards, "",
            level switch { Difficulty.Easy => "97 expected", Difficulty.Medium => "63 expected", _ => "53 expected" });
        Figure.Print($"{level}: choosing a shot", thinking.Elapsed.TotalMilliseconds / shots, "ms", "under 1");
    }

    /// <summary>
    /// Marks the tile and tells the captain of a hit. Hitpoints must fall before IsDestroyedShip is
    /// read, and their fall is also what ends the caller's loop once no ship remains.
    /// </summary>
    static void Shoot(AI captain, Tile tile)
    {
        if (tile.GetOccupyingUnit() is not { } unit)
        {
            GridMarker.SetMissMarker(tile, animate: false, statisticsRelated: true);
            return;
        }
        GridMarker.SetHitMarker(tile, null, animate: false);
        unit.Hitpoints--;
        captain.OnShotHit(tile);
        if (unit.IsDestroyedShip)
            captain.OnUnitDestroyed(unit);
    }

    static HeadlessHost NewHost() => new(new HostSettings { DataFolder = Directory.CreateTempSubdirectory("brinewake-bench-").FullName });

    static SilentMatchInterface Start(HeadlessHost host, Difficulty level, int seed)
    {
        // Seeded before anything else, so that chance during the setup follows from the seed too.
        host.Chance.Seed(seed);
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType, setup.Difficulty) =
            (GameType.SinglePlayer, RuleType.OneShot, FleetSetupType.Standard, level);
        setup.Player1Data = Profile.GetPlayerData();
        // The captain made here is medium whatever the level; level itself only goes into
        // setup.Difficulty.
        var screens = new SceneObject("Screens").Add(new SilentMatchInterface { MakeCaptain = static () => new AIMedium() });
        GameStateManager.Instance.Init(setup);
        return screens;
    }
}
