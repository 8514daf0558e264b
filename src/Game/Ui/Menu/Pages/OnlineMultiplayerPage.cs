namespace Quarvel.Corvane.Interface;

/// <summary>The ways to play over the server.</summary>
public sealed class OnlineMultiplayerPage : MenuPage
{
    public static bool IsThere => ModeStart.Modes.Any(static mode => IsOnline(mode) && mode.IsThere);

    protected override void Build() => BuildModes("ONLINE", IsOnline);

    static bool IsOnline(Mode mode) => mode.Transport == NetworkerType.Online;
}
