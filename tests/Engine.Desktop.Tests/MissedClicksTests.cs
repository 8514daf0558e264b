/*
 * Checks that MissedClicks reports a click only if the system counted a press that the window
 * never saw. Look is called once per frame, and since the window may see the press a look earlier
 * or later, a missing one is reported only after some delay.
 */
namespace Brinewake.Engine.Desktop.Tests;

public sealed class MissedClicksTests
{
    /// <summary>One letter for each look: the system counts a press (c), the window sees one (s), both (b), or nothing comes (.).</summary>
    [Theory]
    [InlineData("cs......", 0)]
    [InlineData("sc......", 0)]
    [InlineData("b.b.b...", 0)]
    [InlineData("c.......", 1)]
    [InlineData("c...c...", 2)]
    [InlineData("c...cs..", 1)]
    [InlineData("cc......", 2)]
    public void A_click_counts_once_whether_the_window_has_seen_it_or_not(string looks, int missed)
    {
        var clicks = new MissedClicks();
        // Counts the looks that report a miss. In "c...cs.." the first press is never seen and
        // counts, the second is seen one look later and does not.
        Assert.Equal(missed, looks.Count(look => clicks.Look(look is 'c' or 'b' ? 1 : 0, look is 's' or 'b', isDown: false, isPointerInside: true)));
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void What_is_dragged_or_clicked_elsewhere_is_no_click(bool isDown, bool isPointerInside)
    {
        var clicks = new MissedClicks();
        Assert.False(clicks.Look(1, false, isDown, isPointerInside));
        // Two more quiet looks, because a miss is reported late and the first look alone would
        // prove little.
        Assert.False(clicks.Look(0, false, isDown: false, isPointerInside: true));
        Assert.False(clicks.Look(0, false, isDown: false, isPointerInside: true));
    }
}
