using System.Globalization;

namespace Quarvel.Corvane.UserEvents;

/// <summary>
/// Keeps the reminders and shows each when its time has come. What fell due while the game was closed or the machine slept is dropped, and so
/// is what comes to somebody who is playing: he sees it himself.
/// </summary>
sealed class ReminderSchedule : Singleton<ReminderSchedule>
{
    const string Key = "localNotifications";
    static readonly TimeSpan longestDelay = TimeSpan.FromMinutes(5);
    readonly Dictionary<int, Reminder> planned = [];

    public void Set(int id, Reminder reminder)
    {
        if (reminder.Due > Host.Current.Clock.UtcNow)
            planned[id] = reminder;
        else
            planned.Remove(id);
        Save();
    }

    public void Cancel(ReadOnlySpan<int> ids)
    {
        foreach (var id in ids)
            planned.Remove(id);
        Save();
    }

    public void CancelAll()
    {
        planned.Clear();
        Save();
    }

    protected override void Awakened()
    {
        foreach (var (id, stored) in StoredDocument.ReadRecord(Key))
        {
            if (int.TryParse(id, CultureInfo.InvariantCulture, out var number) && Reminder.Read(stored) is var reminder
                && reminder.Due > Host.Current.Clock.UtcNow)
                planned[number] = reminder;
        }
        Run(Watch());
    }

    IEnumerator<Wait> Watch()
    {
        for (; ; ShowDue())
            yield return Wait.Seconds(1);
    }

    void ShowDue()
    {
        var now = Host.Current.Clock.UtcNow;
        foreach (var (id, reminder) in planned.Where(entry => entry.Value.Due <= now).ToArray())
        {
            Cancel([id]);
            if (now - reminder.Due < longestDelay && !GameStateManager.IsAvailable)
                PushNotifications.Call(
                    Texts.Of(reminder.Term, ("value", reminder.Value)), () => PushNotifications.OnNotificationClicked(id));
        }
    }

    void Save()
    {
        var stored = new Record(planned.Select(static entry =>
            KeyValuePair.Create(entry.Key.ToString(CultureInfo.InvariantCulture), (object?)entry.Value.ToDictionary())));
        PlayerPrefsWrapper.Note(Key, Json.Write(stored));
    }
}
