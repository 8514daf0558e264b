namespace Quarvel.Corvane.Interface;

/// <summary>What the player waits for.</summary>
public class WaitData
{
    public required string Status { get; set; }
    public bool ShowsIndicator { get; set; } = true;
}
