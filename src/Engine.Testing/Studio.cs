using System.Collections.Concurrent;
using Brinewake.Engine.Desktop;
using Xunit;

namespace Brinewake.Engine.Testing;

/// <summary>The one thread that draws, since a window belongs to the thread that opened it and tests change theirs.</summary>
static class Studio
{
    static readonly BlockingCollection<Action> orders = [];
    static readonly Lazy<bool> isOpen = new(Open);
    static Renderer? renderer;

    /// <summary>Whether somebody wants to see the tests run.</summary>
    public static bool IsWatched { get; } = Environment.GetEnvironmentVariable("WATCH") == "1";

    public static Bitmap Draw(Host host)
    {
        Assert.SkipUnless(isOpen.Value, "There is no display to draw on.");
        return Run(() => renderer!.DrawToBitmap(host.Screen.Width, host.Screen.Height));
    }

    /// <summary>Shows a frame in the visible window for as long as it lasts.</summary>
    public static void Watch(Host host)
    {
        Assert.SkipUnless(isOpen.Value, "There is no display to watch on.");
        Run(() =>
        {
            DesktopWindow.Show(renderer!, host.Screen.Width, host.Screen.Height);
            return true;
        });
    }

    static T Run<T>(Func<T> order)
    {
        var done = new TaskCompletionSource<T>();
        orders.Add(() =>
        {
            try
            {
                done.SetResult(order());
            }
            catch (Exception exception)
            {
                done.SetException(exception);
            }
        });
        return done.Task.GetAwaiter().GetResult();
    }

    static bool Open()
    {
        var opened = new TaskCompletionSource<bool>();
        new Thread(() =>
        {
            var isReady = DesktopWindow.TryOpen("Brinewake tests", 1280, 720, isHidden: !IsWatched);
            if (isReady)
                renderer = new Renderer(Run);
            opened.SetResult(isReady);
            if (!isReady)
                return;
            foreach (var order in orders.GetConsumingEnumerable())
                order();
        })
        { IsBackground = true, Name = "Studio" }.Start();
        return opened.Task.GetAwaiter().GetResult();
    }
}
