namespace Quarvel.Corvane.Interface;

/// <summary>Tells the player during a match what went wrong outside of it.</summary>
public static class MessageFooter
{
    public static void SetMessage(string message)
    {
        if (MatchInterface.Existing is not null)
            Notices.Show(message, Icon.Warning, Look.Alarm);
        else
            Host.Current.Log.Error("There's no message footer!");
    }
}
