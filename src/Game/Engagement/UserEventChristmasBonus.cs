namespace Quarvel.Corvane.UserEvents;

/// <summary>For some days of the year adornments are cheaper. The server lowers their prices itself; this is how the player hears of it.</summary>
public static class UserEventChristmasBonus
{
    static event Action? Changed;

    /// <summary>By how many of a hundred; 0 on all other days.</summary>
    public static LiveValue<int> Percent { get; } = new(static () => percent, static told => Changed += told, static told => Changed -= told);

    static int percent;

    public static void SetEvent(int told)
    {
        percent = told;
        Changed?.Invoke();
    }
}
