namespace Brinewake.Server.Scripts;

/// <summary>A call of this game alone. What it returns stands in "response".</summary>
public abstract class Script<TRequest, TAnswer> : Service<TRequest, TAnswer> where TRequest : ICall<TAnswer>
{
    internal sealed override bool IsScript => true;
}
