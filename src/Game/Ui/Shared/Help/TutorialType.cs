namespace Quarvel.Corvane.Interface;

/// <summary>Before what a short explanation shows.</summary>
public enum TutorialType
{
    None = 0,
    FleetSetup = 1,
    Ingame = 2,
}
