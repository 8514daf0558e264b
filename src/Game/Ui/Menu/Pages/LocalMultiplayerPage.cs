namespace Quarvel.Corvane.Interface;

/// <summary>The ways to play against somebody in the same room.</summary>
public sealed class LocalMultiplayerPage : MenuPage
{
    protected override void Build() => BuildModes("LOCAL", static mode => mode.Type.IsLocalMultiplayer);
}
