namespace Quarvel.Corvane.Interface;

/// <summary>Where a window request enters the queue. Stored and sent as its number.</summary>
public enum WindowPriority
{
    None = 0,
    Next = 1,
    Alert = 2,
}
