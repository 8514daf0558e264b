using System.Globalization;
using Xunit;

namespace Brinewake.Engine.Testing;

/// <summary>
/// Base of every test that needs a scene: a run of its own, stepped by hand. With WATCH=1 it shows in a window at real speed.
/// Static state is put back afterwards. An error in the log that the test did not expect fails it, and so does a text, a picture or a
/// sound that is missing.
/// </summary>
public abstract partial class SceneTest : IDisposable
{
    readonly StaticState statics = StaticState.Take();
    readonly CultureInfo cultureBefore = CultureInfo.CurrentCulture;
    readonly List<string> errors = [];
    readonly List<string> expectedErrors = [];
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brinewake-test-");

    /// <summary>Tests run under a culture that writes 0,5 and lowers I to ı: files and keys must not care.</summary>
    protected SceneTest(int width = 1280, int height = 720, string culture = "tr-TR")
    {
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo(culture);
        ownHost = NewHost(width, height, folder.FullName);
    }

    /// <summary>Where the run keeps its files; each has its own.</summary>
    protected string DataFolder => Host.Settings.DataFolder!;

    /// <summary>By how much the disk is slower. On a slow one the frames go on while it works, as they do for players.</summary>
    protected virtual TimeSpan DiskDelay => default;

    /// <summary>Everything that was logged, for tests of what the program says.</summary>
    protected List<string> Said { get; } = [];

    /// <summary>Ends the run as if the process had gone, and starts a new one with the same data.</summary>
    protected virtual void RestartProcess(bool saves = false)
    {
        var (screen, data, now) = (Host.Screen, DataFolder, Host.Clock.Now);
        if (saves)
            Host.Preferences.Save();
        Host.Abandon();
        statics.PutBack();
        Host = NewHost(screen.Width, screen.Height, data, now);
    }

    /// <summary>Puts a component on a canvas of its own and runs one frame, so that Started has run.</summary>
    protected T Show<T>(T component) where T : Component
    {
        var holder = new SceneObject(component.GetType().Name, MakeCanvas());
        holder.Add(new Element()).Fill();
        holder.Add(component);
        Step();
        return component;
    }

    /// <summary>What <see cref="Show"/> puts a component on.</summary>
    protected virtual SceneObject MakeCanvas()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add(new Canvas());
        return canvas;
    }

    protected void Step(int frames = 1) => Host.Step(frames);
    protected void Step(double seconds) => Host.Step(seconds);

    /// <summary>Steps until the condition holds, and fails when it does not within these seconds.</summary>
    protected void StepUntil(Func<bool> condition, double seconds, string what) =>
        Assert.True(Host.StepUntil(condition, seconds), $"After {seconds} s still not: {what}");

    /// <summary>Steps while workers do their part, for whom the run's clock does not wait.</summary>
    protected void StepWhileWorking(Func<bool> isDone) => Assert.True(
        SpinWait.SpinUntil(
            () =>
            {
                Step();
                return isDone();
            },
            TimeSpan.FromSeconds(30)),
        "The workers did not come to an end.");

    /// <summary>The test goes on although an error with these words is logged, or something missing is; it must be.</summary>
    protected void ExpectError(string words) => expectedErrors.Add(words);

    /// <summary>What the scene looks like now.</summary>
    protected Bitmap TakePicture() => Studio.Draw(Host);

    /// <summary>Compares the drawn scene with the stored picture of this name. Each test class has a folder for its own.</summary>
    protected void MatchesPicture(string name, Bitmap? drawn = null) =>
        PictureComparison.Check(Path.Combine(GetType().Name, name), drawn ?? TakePicture());

    public virtual void Dispose()
    {
        GC.SuppressFinalize(this);
        var forgotten = new List<string>();
        try
        {
            foreach (var run in separateRuns)
                run.Do(() => EndRun(run.Host, forgotten));
            EndRun(ownHost, forgotten);
        }
        finally
        {
            statics.PutBack();
            CultureInfo.CurrentCulture = cultureBefore;
            folder.Delete(recursive: true);
        }
        lock (errors)
        {
            foreach (var words in expectedErrors)
                Assert.True(errors.RemoveAll(error => error.Contains(words, StringComparison.Ordinal)) > 0, $"No error says \"{words}\".");
            Assert.True(errors.Count == 0, "Errors were logged:\n" + string.Join('\n', errors));
        }
        Assert.True(forgotten.Count == 0, "Somebody has never unsubscribed from:\n" + string.Join('\n', forgotten));
    }

    static void EndRun(HeadlessHost host, List<string> forgotten)
    {
        try
        {
            host.Dispose();
        }
        finally
        {
            forgotten.AddRange(StaticState.FindForgottenSubscribers());
        }
    }

    HeadlessHost NewHost(int width, int height, string dataFolder, DateTimeOffset? start = null)
    {
        var host = new HeadlessHost(new HostSettings
        {
            Width = width, Height = height, DataFolder = dataFolder, DiskDelay = DiskDelay, RunsOnWhileSaving = DiskDelay > TimeSpan.Zero,
            BakesAhead = Studio.IsWatched,
        }, start);
        host.Stepped += KeepPace;
        host.Log.Written += (level, text, exception) =>
        {
            lock (errors) // workers have their say too
            {
                Said.Add(text);
                if (level >= LogLevel.Missing)
                    errors.Add(exception is null ? text : $"{text}\n{exception}");
            }
        };
        return host;
    }
}
