namespace Quarvel.Corvane;

/// <summary>Hides a part that only helps to find faults in the reckoning of honor.</summary>
public sealed class HonorIsDebug : Component
{
    protected override void Started() => Owner.Active = false;
}
