namespace Quarvel.Corvane.Chat;

/// <summary>
/// The channels of one lobby. Its player leaves them a while after he has closed it, so that who comes back soon has missed nothing.
/// </summary>
sealed class LobbyChannels(Component owner)
{
    const double SecondsUntilLeft = 30;
    readonly List<string> entered = [];
    Routine? leaving;

    public bool IsEmpty => entered.Count == 0;

    public void Add(string? channel)
    {
        if (channel is not null && !entered.Contains(channel))
            entered.Add(channel);
    }

    public void LeaveSoon()
    {
        if (leaving is null && !IsEmpty)
            leaving = owner.After(SecondsUntilLeft, Leave);
    }

    public void Stay()
    {
        leaving?.Stop();
        leaving = null;
    }

    /// <summary>Whoever signs in next hears nothing of them anyway.</summary>
    public void Forget()
    {
        Stay();
        entered.Clear();
    }

    void Leave()
    {
        string[] left = [.. entered];
        Forget();
        BAASManager.Instance.LeaveChannels(left, static () => { }, static error =>
            Host.Current.Log.Warning($"The lobby's channels are still heard: {ErrorWindow.GetRawErrorMessage(error)}"));
    }
}
