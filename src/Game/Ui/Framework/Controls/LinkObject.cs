namespace Quarvel.Corvane.Interface;

/// <summary>What a kind of link does with its value. Without an action a tap on such a link does nothing.</summary>
public sealed class LinkObject
{
    public Action<string>? Action { get; set; }
}
