namespace Brinewake.Wire;

/// <summary>A request that game and server both know by its type, with the name under which it is called.</summary>
public interface ICall
{
    static abstract string Name { get; }
}
