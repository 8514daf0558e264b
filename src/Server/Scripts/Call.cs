namespace Brinewake.Server.Scripts;

/// <summary>Something that a game can call by its name. Derive from <see cref="Script{TRequest,TAnswer}"/> and the like.</summary>
public abstract class Call(string name)
{
    public string Name => name;

    /// <summary>Only a server that was started for trials knows this call.</summary>
    public virtual bool IsForTrials => false;

    /// <summary>The games unwrap what a script returned from another place than what a service tells.</summary>
    internal virtual bool IsScript => false;
}
