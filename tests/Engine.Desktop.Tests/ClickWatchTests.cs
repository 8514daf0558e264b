/*
 * Plays real mouse clicks on an X display and checks that ClickWatch remembers where the button
 * went down and up, not where the pointer is when somebody asks. The clicks are made through the
 * XTest library on a connection of the test's own. They move the pointer of the whole display, so
 * the test runs only under xvfb-run.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brinewake.Engine.Desktop.Tests;

public sealed class ClickWatchTests
{
    /// <summary>The mouse of somebody who sits at the display is his own, so only a display without anybody gets these clicks.</summary>
    static bool IsNobodyThere =>
        OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("XAUTHORITY")?.Contains("xvfb-run", StringComparison.Ordinal) == true
        && NativeLibrary.TryLoad("libXtst.so.6", out _);

    [Fact]
    public void A_click_stays_where_it_was_when_the_pointer_has_moved_on_before_anybody_looks()
    {
        Assert.SkipUnless(IsNobodyThere, "This plays clicks on a display without a person: xvfb-run.");
        var connection = XOpenDisplay(0);
        var watch = new ClickWatch();
        // The watch may not be listening yet when the first click comes, so the whole click is
        // repeated, up to a hundred times, until Take reports one.
        for (var tries = 0; watch.Take() == 0; tries++)
        {
            Assert.True(tries < 100, "No click was heard of.");
            Play(() => XTestFakeMotionEvent(connection, -1, 40, 50, 0));
            Play(() => XTestFakeButtonEvent(connection, 1, 1, 0));
            Play(() => XTestFakeMotionEvent(connection, -1, 44, 52, 0));
            Play(() => XTestFakeButtonEvent(connection, 1, 0, 0));
            // The pointer is far away before the next Take, so a watch that asked for the current
            // position would answer 300, 200.
            Play(() => XTestFakeMotionEvent(connection, -1, 300, 200, 0));
        }
        Assert.Equal((new Vector2(40, 50), new Vector2(44, 52)), (watch.PressedAt, watch.ReleasedAt));
        Assert.True(watch.IsPressFresh && watch.IsReleaseFresh);
        // Two further looks without a new click must end the freshness of both press and release.
        _ = watch.Take() + watch.Take();
        Assert.False(watch.IsPressFresh || watch.IsReleaseFresh);

        void Play(Func<int> step)
        {
            // XSync returns after the display has handled the request, and the pause gives the
            // watch time to hear of it before the next step.
            _ = step() + XSync(connection, 0);
            Thread.Sleep(20);
        }
    }

    [DllImport("libX11.so.6")]
    static extern nint XOpenDisplay(nint name);

    [DllImport("libX11.so.6")]
    static extern int XSync(nint connection, int discard);

    /// <summary>
    /// The delay is an unsigned long in C, as wide as a pointer on 64-bit Linux, hence nint.
    /// </summary>
    [DllImport("libXtst.so.6")]
    static extern int XTestFakeMotionEvent(nint connection, int screen, int x, int y, nint delay);

    [DllImport("libXtst.so.6")]
    static extern int XTestFakeButtonEvent(nint connection, uint button, int isPress, nint delay);
}
