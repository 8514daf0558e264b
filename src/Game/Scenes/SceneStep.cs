namespace Quarvel.Corvane.Interface;

/// <summary>A step on the way into a scene, or back to it. Every scene has its steps in a table, and their order is settled.</summary>
public sealed class SceneStep(string name)
{
    /// <summary>Seconds without an answer or a new line about the progress.</summary>
    const double LongestSilence = 10;

    readonly Action<Action>? start;
    Wait? pause;

    public SceneStep(string name, Action act) : this(name, done =>
    {
        act();
        done();
    })
    {
    }

    /// <summary>A step that takes its time, and calls the action that it is given when it is done.</summary>
    public SceneStep(string name, Action<Action> start) : this(name) => this.start = start;

    public static SceneStep EndOfFrame => new("the end of the frame") { pause = Wait.EndOfFrame };

    /// <summary>What the boot screen says meanwhile.</summary>
    public string? Status { get; init; }

    /// <summary>Asked when the step's turn has come.</summary>
    public Func<bool>? When { get; init; }

    public static SceneStep Pause(double seconds) => new("a pause") { pause = Wait.Seconds(seconds) };

    /// <summary>Takes the steps one after another. One that fails or falls silent is left behind, and the next one has its turn.</summary>
    public static IEnumerator<Wait> Take(IEnumerable<SceneStep> steps)
    {
        foreach (var step in steps)
        {
            if (step.pause is { } pause)
                yield return pause;
            if (step.start is null || step.When?.Invoke() == false)
                continue;
            if (step.Status is { } status)
                BootInterfaceManager.SetProgressionStatusText(status);
            var (isDone, said, silence) = (false, BootInterfaceManager.Instance?.Status, 0d);
            step.Begin(() => isDone = true);
            while (!isDone && silence < LongestSilence)
            {
                var before = Host.Current.Clock.RealTime;
                yield return Wait.Frame;
                var now = BootInterfaceManager.Instance?.Status;
                silence = now != said || IsPlayerAsked ? 0 : silence + (Host.Current.Clock.RealTime - before).TotalSeconds;
                said = now;
            }
            if (!isDone)
                Host.Current.Log.Warning($"No answer from {step}; the game goes on without it.");
        }
    }

    public override string ToString() => $"\"{name}\"";

    /// <summary>The player may take as long as he likes.</summary>
    public static bool IsPlayerAsked => WindowManager.CurrentWindow is { WindowData: not { IsWait: true } };

    void Begin(Action done)
    {
        try
        {
            start!(done);
        }
        catch (Exception exception)
        {
            Host.Current.Log.Error($"{this} failed", exception);
            done();
        }
    }
}
