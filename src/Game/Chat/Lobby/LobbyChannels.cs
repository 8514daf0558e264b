namespace Quarvel.Corvane.Chat;

/// <summary>
/// The channels of one lobby. Its player leaves them a while after he has closed it, so that who comes back soon has missed nothing.
/// </summary>
sealed class LobbyChannels(Component owner)
{
    const double SecondsUntilLeft = 30;
    readonly List<string> entered = [];
    Routine? leaving;

    /// <summary>Its player has gone, perhaps before the server has let him in.</summary>
    bool isClosed;

    public bool IsEmpty => entered.Count == 0;

    public void Add(string? channel)
    {
        if (channel is not null && !entered.Contains(channel))
            entered.Add(channel);
        if (isClosed)
            LeaveSoon();
    }

    public void LeaveSoon()
    {
        isClosed = true;
        if (leaving is null && !IsEmpty)
            leaving = owner.After(SecondsUntilLeft, Leave);
    }

    public void Stay()
    {
        isClosed = false;
        leaving?.Stop();
        leaving = null;
    }

    /// <summary>Whoever signs in next hears nothing of them anyway.</summary>
    public void Forget()
    {
        Stay();
        entered.Clear();
    }

    public void Leave()
    {
        string[] left = [.. entered];
        Forget();
        isClosed = true;
        if (left.Length == 0)
            return;
        BAASManager.Instance.LeaveChannels(left, static () => { }, static error =>
            Host.Current.Log.Warning($"The lobby's channels are still heard: {ErrorWindow.GetRawErrorMessage(error)}"));
    }
}
