namespace Brinewake.Server.Scripts;

/// <summary>A call of this game alone: one class, one file, one name. What it returns stands in "response".</summary>
public abstract class Script<TRequest, TAnswer>(string name) : Service<TRequest, TAnswer>(name)
{
    internal sealed override bool IsScript => true;
}
