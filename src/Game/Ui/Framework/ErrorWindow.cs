namespace Quarvel.Corvane.Interface;

/// <summary>Tells the player what went wrong.</summary>
public static class ErrorWindow
{
    public static void ShowWindow(string text) => Host.Current.Log.Warning(text);
}
