/*
 * Drives two games that find each other without a server: Ida opens a match and Bo picks it from
 * his list. Meet, AgreeOnRules and PlaceFleets lead both through the panels in that order, and
 * each expects the state the one before has left. One trial plays to the end; the other takes Bo
 * away at a chosen moment and checks what Ida is told, how soon, and that she gets back to the
 * menu.
 */
using System.Diagnostics;

namespace Brinewake.Rival.Tests;

/// <summary>Two programs play each other in the local network, until one has won or one of them dies.</summary>
public sealed class LocalKillTrial : ProcessTrial
{
    [Fact]
    public void Two_play_until_one_has_won()
    {
        using var ida = Start("Ida");
        using var bo = Start("Bo");
        Meet(ida, bo);
        PlaceFleets(ida, bo);
        RivalProcess[] both = [ida, bo];
        bo.Do("wait Player1Turn"); // on a busy machine his match begins later, and at this speed nobody waits for long
        Array.ForEach(both, static rival => rival.Do("speed 8")); // faster, and they would not wait for each other
        // Both must be playing before either answer is awaited, since neither can finish the match
        // alone.
        Array.ForEach(both, static rival => rival.Say("play"));
        Array.ForEach(both, static rival => Assert.Equal("ok", rival.Listen()));
        Array.ForEach(both, static rival => rival.Do("wait GameResultsPanel"));
        // Sorted by name, so it does not matter who wins, only that there is one of each.
        Assert.Equal(["Loss", "Win"], both.Select(static rival => rival.Tell().GetProperty("result").GetString()).Order());
    }

    /// <summary>
    /// The moment is the panel Ida is at when Bo goes. GameRulePanel needs no further step, because
    /// Meet ends there.
    /// </summary>
    [Theory]
    [InlineData("GameRulePanel", false, "The other computer no longer answers.")]
    [InlineData("FleetSetupPanel", false, "The other computer no longer answers.")]
    [InlineData("Player1Turn", false, "The other computer no longer answers.")]
    [InlineData("GameRulePanel", true, "Your opponent has ended the match.")]
    public void Whoever_is_left_is_told_and_free_again(string moment, bool saysGoodbye, string told)
    {
        using var ida = Start("Ida");
        // Bo's game is disposed at the end of this block, before the watch starts. Without a
        // goodbye, that is how he dies.
        using (var bo = Start("Bo"))
        {
            Meet(ida, bo);
            if (moment == "FleetSetupPanel")
                AgreeOnRules(ida, bo);
            if (moment == "Player1Turn")
                PlaceFleets(ida, bo);
            if (saysGoodbye)
            {
                bo.Do("quit");
                Assert.Equal(0, bo.End());
            }
        }
        var watch = Stopwatch.StartNew(); // silence counts after 15 s, and a farewell at once
        ida.Do("wait TextWindow");
        // A farewell has 10 s, less than the 15 s of silence, so a farewell that went unheard
        // would fail here. Silence has 25 s, which leaves 10 s to spare.
        Assert.True(watch.Elapsed < TimeSpan.FromSeconds(saysGoodbye ? 10 : 25), $"It took {watch.Elapsed.TotalSeconds:F1} s.");
        Assert.Contains(told, ida.Ask("state"), StringComparison.Ordinal);
        ida.Do("tap Close");
        ida.Do("wait MainNavigationSnapPanel");
    }

    static void Meet(RivalProcess ida, RivalProcess bo)
    {
        ida.Do("tap LOCAL NETWORK");
        ida.Do("tap Open");
        bo.Do("tap LOCAL NETWORK");
        // Ida's game takes a moment to appear in the list, so the tap is tried again until it
        // succeeds, for at most 10 s.
        Assert.True(SpinWait.SpinUntil(() => bo.Ask("tap List/Content/Row0") == "ok", TimeSpan.FromSeconds(10)), "Ida's game is not listed.");
        ida.Do("wait GameRulePanel");
    }

    /// <summary>
    /// Ida alone accepts the rules, as she opened the match; Bo's panel follows.
    /// </summary>
    static void AgreeOnRules(RivalProcess ida, RivalProcess bo)
    {
        ida.Do("tap Continue");
        ida.Do("wait FleetSetupPanel");
        bo.Do("wait FleetSetupPanel");
    }

    /// <summary>
    /// It agrees on the rules itself, so it comes straight after Meet. At the end only Ida's turn
    /// has been waited for, and Bo may still be behind.
    /// </summary>
    static void PlaceFleets(RivalProcess ida, RivalProcess bo)
    {
        AgreeOnRules(ida, bo);
        foreach (var player in (RivalProcess[])[ida, bo])
        {
            player.Do("tap RANDOM");
            player.Do("tap START BATTLE");
        }
        ida.Do("wait Player1Turn");
    }

    RivalProcess Start(string name)
    {
        var rival = new RivalProcess(Folder(name));
        // Packets take real time.
        rival.Do("speed 1");
        return rival;
    }
}
