namespace Brinewake.Engine;

/// <summary>Something cannot be found or touched on the screen. The message names the obstacle.</summary>
public sealed class OutOfReachException(string message) : Exception(message);
