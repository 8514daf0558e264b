namespace Brinewake.Wire;

/// <summary>A request that game and server both know by its type, with the name under which it is called.</summary>
public interface ICall
{
    static abstract string Name { get; }
}

/// <summary>The same with the form of its answer, so that no caller can take it for another.</summary>
public interface ICall<TAnswer> : ICall;
