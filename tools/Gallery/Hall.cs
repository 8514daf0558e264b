namespace Brinewake.Gallery;

/// <summary>
/// Screens that stand in the same surroundings. Each public method of a hall shows the screen of its name with made-up data; a new
/// screen needs nothing else. A method that has to wait for something returns its steps.
/// </summary>
public abstract class Hall
{
    /// <summary>Makes the surroundings, and is done when they stand.</summary>
    internal abstract IEnumerator<Wait> Enter();

    private protected static Wait Load(string scene)
    {
        var load = Host.Current.Scenes.Load(scene);
        return Wait.Until(() => load.IsDone);
    }

    /// <summary>Until a panel of this type has come in.</summary>
    private protected static Wait For<T>() where T : Panel => Wait.Until(static () => Panel.CurrentPanel is T && !Panel.TransitionPlaying);

    /// <summary>Until a present has been told of, and the balance has risen.</summary>
    private protected static IEnumerator<Wait> Told()
    {
        yield return Wait.Until(static () =>
            Host.Current.Scenes.FindAll<PresentStage>().Any(static stage => stage is { IsOpen: true, IsTelling: false }));
        yield return Wait.Seconds(2);
    }
}
