namespace Quarvel.Corvane;

/// <summary>Starts the game over from its first scene, without ending the program.</summary>
public static class RestartHandler
{
    public static void RestartApplication() { }
}
