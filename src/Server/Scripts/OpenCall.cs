namespace Brinewake.Server.Scripts;

/// <summary>A call that anybody may make, since he has no session yet.</summary>
public abstract class OpenCall(string name) : Call(name)
{
    internal abstract Task<string> Run(Caller caller, string request);
}
