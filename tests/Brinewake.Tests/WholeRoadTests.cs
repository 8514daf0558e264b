/*
 * Plays whole stretches of the game through its real screens, by taps, keys and drags, from the
 * start of the program to a result. Most tests go through StartProgram and StartMatch, then shoot
 * at tiles picked by TilesOf and wait for a panel or a turn before the next step. RestartProcess
 * followed by StartProgram stands for a killed game, after which only what was stored in
 * DataFolder is left. Several tests therefore check what is stored: a waiting match, rewards,
 * impossible choices and damaged files.
 */
using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;
using Brinewake.Rival;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;

namespace Brinewake.Tests;

public sealed class WholeRoadTests : RoadTest
{
    [Fact]
    public void From_the_start_through_a_won_match_to_the_end()
    {
        StartProgram();
        StartMatch(RuleType.Streak);
        // A miss lets the computer have its turn, too.
        Shoot(TilesOf(Enemy, withShip: false)[0]);
        // The computer's turn is awaited first; waiting for the player's own alone could succeed
        // before the miss has passed the turn on.
        WaitForTurn(GameState.Player2Turn);
        WaitForTurn();
        SinkFleetOf(Enemy);
        WaitFor<GameResultsPanel>();
        Step(seconds: 10);
        Answer("Continue");
        Step(seconds: 5);
        Assert.Equal(QVHelper.GetScoreFormat(GameSetup.Instance.ResultData!.Score), Find<Label>("Total/Value").Text);
        Host.ReadResults();
        Tap("Show boards");
        WaitFor<BoardsPanel>();
        Press(Key.Escape);
        WaitFor<GameResultsPanel>();
        // They stand as they were left.
        Tap("Ways on/Menu");
        WaitFor<MainNavigationSnapPanel>();
        // The match is over, so the menu may not offer to continue it.
        Assert.DoesNotContain(Host.Scenes.FindAll<Label>(), static label => label.Text.StartsWith("A match is waiting", StringComparison.Ordinal));
        Press(Key.Escape);
        Answer("Quit");
        Assert.True(Host.IsQuitting);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(540, 960)]
    public void Two_at_one_screen_never_see_each_others_ships(int width, int height)
    {
        Host.Screen.Resize(width, height);
        StartProgram();
        // A swipe to the left at half height, in shares of the screen so that it fits both sizes:
        // from x 1024 to 640 at a width of 1280, from 432 to 270 at 540.
        Drag(new(width * 0.8f, height / 2f), new(width * 0.5f, height / 2f));
        Step(seconds: 1);
        Tap("TWO AT ONE SCREEN");
        WaitFor<GameRulePanel>();
        Tap("OneShot");
        Tap("Continue");
        WaitFor<PlayerTurnPanel>();
        // It stands in the scene through all that follows and judges what is visible by its Seat,
        // which TakeSeat keeps up to date.
        var lookout = new SceneObject(nameof(Lookout)).Add(new Lookout());
        for (var player = 1; player <= 2; player++)
        {
            TakeSeat(player);
            WaitFor<FleetSetupPanel>();
            Tap("RANDOM");
            Step(seconds: 1);
            Tap("START BATTLE");
        }
        // Players alternate 1, 2, 1, 2. The first two shots miss and the last two hit, so both
        // outcomes are seen from both seats, and the turn passes on after a hit as well.
        for (var turn = 0; turn < 4; turn++)
        {
            var player = (turn % 2) + 1;
            TakeSeat(player);
            WaitForTurn(player == 1 ? GameState.Player1Turn : GameState.Player2Turn);
            var enemy = player == 1 ? Player.Player2! : Player.Player1!;
            Shoot(TilesOf(enemy, withShip: turn > 1)[0]);
        }
        WaitFor<PlayerTurnPanel>();
        Assert.Empty(lookout.Betrayed);
        // Without this the empty list above would prove nothing: the lookout must have seen both
        // players' own ships to be able to see the wrong ones.
        Assert.Equal([1, 2], lookout.SawOwn);

        void TakeSeat(int player)
        {
            WaitFor<PlayerTurnPanel>();
            // While the panel asks for the next player nobody is seated, and this lasts a second
            // so that the lookout can watch the handover itself.
            lookout.Seat = 0;
            Step(seconds: 1);
            Tap("Player turn/Middle/Buttons/Continue");
            lookout.Seat = player;
        }
    }

    [Fact]
    public void A_match_goes_on_after_the_process_was_killed()
    {
        StartProgram();
        StartMatch(RuleType.Streak);
        Shoot(TilesOf(Enemy, withShip: true)[0]);
        Shoot(TilesOf(Enemy, withShip: true)[0]);
        // Kept as text, because the tiles themselves belong to the process that ends in the next
        // line.
        var left = Places();
        RestartProcess();

        StartProgram();
        // No rules or fleet are asked for this time: the waiting match opens directly.
        Tap("SINGLE PLAYER");
        WaitForTurn();
        Assert.Equal(left, Places());
        SinkFleetOf(Enemy);
        WaitFor<GameResultsPanel>();

        static List<string> Places() => TilesOf(Enemy, withShip: true).ConvertAll(static tile => tile.GridPosition.ToString());
    }

    [Fact]
    public void A_match_that_was_left_does_not_stay_in_memory()
    {
        StartProgram();
        StartMatch(RuleType.Salvo);
        // Only a weak reference is held, so the collection below can remove the match's screens if
        // nothing in the game still points to them.
        var screens = WatchScreens();
        Press(Key.Escape);
        Answer("Leave");
        WaitFor<MainNavigationSnapPanel>();
        GC.Collect();
        Assert.False(screens.IsAlive);

        // Inlined, the found object could linger in a slot of the test method and survive the
        // collection, and the test would fail without a leak.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference WatchScreens() => new(Host.Scenes.Find<GameInterfaceManager>());
    }

    /// <summary>While a salvo falls there is no way out of it, and only the player himself replaces a match that waits.</summary>
    [Fact]
    public void A_match_is_lost_only_when_it_was_lost_or_given_up()
    {
        StartProgram();
        StartMatch(RuleType.Salvo);
        // Marks six tiles without a ship; nothing falls until FIRE! is tapped.
        TilesOf(Enemy, withShip: false).Take(6).ToList().ForEach(GameStateManager.Instance.OnCurrentPlayerShotsAtTile);
        Tap("FIRE!");
        Step(seconds: 2);
        // Pressed while the shells are under way, so no window may open. The same key asks about
        // leaving once the turn is back.
        Press(Key.Escape);
        Step(seconds: 0.5);
        Assert.False(WindowManager.WindowIsVisible);
        WaitForTurn();
        Press(Key.Escape);
        Answer("Leave");
        WaitFor<MainNavigationSnapPanel>();

        // NEW may not silently replace the waiting match; it asks first, and the answer leads back
        // to the old one.
        Tap("SINGLE PLAYER/NEW");
        Answer("Continue it");
        WaitForTurn();
        // One salvo was fired before leaving, so turn 2 shows that it is the same match.
        Assert.Equal(2, GameStateManager.Instance.Turn);
    }

    [Fact]
    public void Without_a_server_rank_and_adornment_of_a_match_come_at_once_and_gold_waits()
    {
        StartProgram();
        Profile.Data.ExperiencePoints = 3700;
        Profile.Instance.Init();
        // Sets the stored mark level with the profile's 3700 points, so that only milestones above
        // it are still due.
        PlayerPrefsWrapper.SetLong(ExperienceMilestones.StoredKeys[0], 3700);
        // 3700 + 890 = 4590. That passes the milestone at 3800 and leaves 110 points to the emblem
        // at 4700, which the match must earn.
        Profile.Data.ExperiencePoints += 890; // the match brings the rest to a rank and an emblem
        Profile.Instance.Init();
        StartMatch(RuleType.Streak);
        SinkFleetOf(Enemy);
        StepUntil(static () => WindowManager.CurrentWindow is PromotionWindow, 60, "the promotion shows");
        List<object?> told = [];
        // The condition also does the clicking: it closes each window that is no longer locked,
        // noting milestone windows first, and otherwise turns the page. It ends when an emblem was
        // told of and no window is left.
        StepUntil(() =>
        {
            if (WindowManager.CurrentWindow is { InterfaceLock: false } window)
            {
                if (window is MilestoneRewardWindow)
                    told.Add(window.WindowData!.Arguments);
                window.OnButtonClose();
            }
            else if (Host.Scenes.FindObject("Next page") is { Active: true } next)
                next.Get<Button>()!.Click();
            return told.Count > 0 && !WindowManager.WindowIsVisible;
        }, 60, "he is told of the emblem");
        // One window may be noted in more than one frame before it is gone, hence Distinct.
        Assert.Equal([new RewardExperienceMilestoneData(4700, RewardType.Emblem, Id: 101)], told.Distinct());
        // The 50 gold of the milestone at 3800 stay on record, because paying them needs the
        // server.
        Assert.Equal(50L, StoredDocument.ReadRecord(ExperienceMilestones.StoredKeys[1])["xp3800"]);
    }

    [Fact]
    public void Choices_that_do_not_exist_keep_nobody_from_playing()
    {
        // 99 is no value of these choices. The test has no assertion of its own: it passes if a
        // match can still be started.
        foreach (var key in (string[])["curFleetSetupType", "curRuleType", "curGameType", "curDifficulty"])
            PlayerPrefsWrapper.SetInt(key, 99);
        StartProgram();
        StartMatch(RuleType.Streak);
    }

    /// <summary>Either each document is cut in the middle, or the whole file; and the copy before may be as bad.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void Damaged_documents_cost_neither_the_start_nor_a_match(bool cutsEach, bool isCopyWhole)
    {
        StartProgram();
        StartMatch(RuleType.Streak);
        SinkFleetOf(Enemy);
        WaitFor<GameResultsPanel>();
        Step(seconds: 10);
        Answer("Continue");
        Host.ReadResults();
        // The first match is finished and counted, the rematch is broken off after one hit. So the
        // files hold both a statistic and a waiting match.
        Tap("REMATCH");
        WaitFor<FleetSetupPanel>();
        Tap("START BATTLE");
        WaitForTurn();
        Shoot(TilesOf(Enemy, withShip: true)[0]);
        RestartProcess();
        // With a whole copy only the newer file is damaged; otherwise both are, and nothing is
        // left to fall back on.
        foreach (var name in isCopyWhole ? ["preferences.json"] : new[] { "preferences.json", "preferences.earlier.json" })
        {
            var file = Path.Combine(DataFolder, name);
            // Either the file still parses and its documents do not, or the file itself ends after
            // 400 characters and is no JSON at all.
            File.WriteAllText(file, cutsEach ? CutEach(File.ReadAllText(file)) : File.ReadAllText(file)[..400]);
        }

        StartProgram();
        Step(seconds: 1);
        Assert.Contains(Host.Scenes.FindAll<Label>(), static label => label.Text == "Damaged data");
        Answer("Close");
        // The finished match is known again only from the whole copy.
        Assert.Equal(isCopyWhole ? 1 : 0, Profile.Instance.Statistics.GamesTotal);
        // Only a file that cannot be read at all, with a copy as bad, leaves no trace of a waiting
        // match, and StartMatch can begin at once.
        if (isCopyWhole || cutsEach)
            Tap("SINGLE PLAYER");
        if (isCopyWhole)
        {
            WaitForTurn();
            return;
        }
        // The waiting match was cut as well, so opening it brings another message that must be
        // closed before a new one starts.
        if (cutsEach)
            Answer("Close");
        StartMatch(RuleType.Streak);

        static string CutEach(string stored)
        {
            var values = JsonNode.Parse(stored)!.AsObject();
            // Goes through a copy, since the loop replaces values in the object.
            foreach (var (key, value) in values.ToArray())
            {
                // Only values that hold a document of their own are cut; plain words and numbers
                // stay. {"a":1} has 7 characters and becomes its first 3: {"a
                if (value!.ToString() is ['{' or '[', ..] document)
                    values[key] = document[..(document.Length / 2)];
            }
            return values.ToJsonString();
        }
    }
}
