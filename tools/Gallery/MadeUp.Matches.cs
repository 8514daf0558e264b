/*
 * Makes up past matches in the shapes in which the game stores or receives them. RememberMatches
 * writes the quick match history, building each entry with Match, which sets up both fleets and
 * derives the result from the entry's number. RatedMatches and RatedGames return rated games in
 * two different forms, and write nothing themselves. Numbers are stored as long or as text, as the
 * particular key has it, so keep the types when changing values.
 */
namespace Brinewake.Gallery;

public static partial class MadeUp
{
    /// <summary>The captain has fought some strangers, the last of them an hour ago.</summary>
    public static void RememberMatches(int count = 9)
    {
        // One list serves both the win counts and the matches, so their ids agree. Beyond its
        // length the opponents repeat.
        var opponents = Friends();
        // Wins run from 1 to 7 and losses from 1 to 5: the second opponent gets 4 and 4, the third
        // 7 and 5.
        var ids = opponents.Select(static (player, index) => KeyValuePair.Create<string, object?>(
            player.Id!, new Record { ["w"] = $"{1 + (index * 3 % 7)}", ["l"] = $"{1 + ((index + 2) % 5)}" }));
        OpponentMatchHistoryData.OpponentListFromDictionary(new Record(ids));
        StoredDocument.Write("historyQm", Enumerable.Range(0, count).Select(object? (i) => Match(opponents[i % opponents.Count], i)).ToList());
    }

    /// <summary>How the captain has fared in rated matches, the oldest first.</summary>
    public static List<Record> RatedMatches()
    {
        (string Name, int Rating, double Result, int Change, int After, string? Info, string? Opponent)[] matches =
        [
            ("IronTern", 400, 1, 32, 432, null, null), ("DeepEcho", 480, 0, -12, 420, null, null), ("Щука", 455, 0.5, 4, 424, null, null),
            ("Sir Reginald of the Seven Seas", 610, 1, 24, 424, null, "surrendered"), ("Foghorn", 390, 0, -16, 408, "disconnected", null),
            ("PearlDiver", 502, 1, 21, 429, null, "ai"), ("Marisol", 512, 0, -12, 417, "surrendered", null),
        ];
        // The old rating is worked back from the new one: 432 after a gain of 32 gives 400. Dates
        // lie five hours apart, from 40 hours ago for the first match to 10 for the last. A
        // missing opponent flag is written under the key "none".
        return [.. matches.Select(static (match, index) => new Record
        {
            ["opponent"] = new Record { ["name"] = match.Name, ["battleRating"] = (long)match.Rating, [match.Opponent ?? "none"] = "medium" },
            ["info"] = match.Info, ["date"] = Host.Current.Clock.Now.AddHours(5 * (index - 8)).ToUnixTimeMilliseconds(), ["result"] = match.Result,
            ["oldRating"] = (long)match.After - match.Change, ["newRating"] = (long)match.After,
        })];
    }

    public static GetRankedGames.Answer RatedGames()
    {
        (string Name, string Result, long Streak)[] games = [("IronTern", "WIN", 4), ("Щука", "LOSS", 0), ("IronTern", "SURRENDER", 0), ("Foghorn", "WIN", 1)];
        // Ids below come from the length of the name, so "player-8" is the opponent of the first
        // and third games. The others have no entry here.
        var opponents = QVZipper.ZipObject(new Record { ["player-8"] = new Record { ["w"] = "3", ["l"] = "1" } });
        return new([.. games.Select(static (game, index) => Document.Of(new Record
        {
            ["opponent"] = new Record { ["name"] = game.Name, ["id"] = $"player-{game.Name.Length}", ["rank"] = 12L, ["winStreak"] = 2L, ["ai"] = index == 2 ? "medium" : null },
            ["score"] = 3120L + index, ["result"] = game.Result, ["date"] = $"2026-05-0{index + 1} 12:40:00Z", ["count"] = index + 1L,
            ["grantedMedals"] = index == 0 ? Medals()[..3].ToDictionaryList() : new List<object?>(), ["winStreak"] = game.Streak, ["turn"] = 31L,
        }))], Document.Of(new Record { ["zpd_data"] = opponents }));
    }

    static Record Match(HumanPlayerData opponent, int number)
    {
        var captain = Profile.GetPlayerData(FleetSetupType.Standard);
        // Both fleets must be in place before the players are turned into dictionaries below.
        captain.FleetSetup = Fleet("Home fleet", 0, 0, boatAt: 7);
        opponent.FleetSetup = Scattered();
        // Set for each match, not just for the second, because a repeated opponent is the same
        // object and would otherwise stay hidden.
        opponent.HideFleetSetup = number == 1;
        // Numbers 1, 4, 7 are not won. Match 0 ended an hour ago, match 4 29 hours ago.
        var (isWon, ended) = (number % 3 != 1, Host.Current.Clock.Now.AddHours(-1 - (7 * number)).LocalDateTime);
        // Number 4 is the draw: its result says so, while "v" is "False" and two units are listed,
        // as for a loss. A win lists up to six.
        return new Record
        {
            ["yData"] = captain.ToDictionary(), ["yscore"] = $"{4120 - (number * 230)}", ["oData"] = opponent.ToDictionary(), ["v"] = isWon ? "True" : "False",
            ["rslt"] = (long)(number == 4 ? GameOverResult.Draw : isWon ? GameOverResult.Win : GameOverResult.Loss), ["t"] = "31",
            ["du"] = opponent.FleetSetup.ListUnits.Take(isWon ? 6 : 2).Select(static object? (unit) => new Record { ["ut"] = unit["ut"], ["id"] = 0L }).ToList(),
            ["tstmp"] = $"{ended.Ticks}",
        };
    }

    static FleetSetup Scattered()
    {
        var fleet = FleetSetup.StandardDefault();
        (UnitType Type, int X, int Y, int Turned)[] places =
        [
            (UnitType.Battleship, 2, 3, 0), (UnitType.Carrier, 7, 2, 0), (UnitType.Cruiser, 4, 7, 90), (UnitType.Submarine, 0, 7, 0),
            (UnitType.Destroyer, 8, 7, 0), (UnitType.PatrolBoat, 5, 9, 90),
        ];
        // Starts from a fresh default fleet and moves one unit of each type. Coordinates are boxed
        // as long, the type that Fleet also uses for them.
        foreach (var (type, x, y, turned) in places)
        {
            var unit = fleet.GetUnit(type, 0)!;
            (unit["x"], unit["y"], unit["rot"]) = ((long)x, (long)y, (long)turned);
        }
        return fleet;
    }
}
