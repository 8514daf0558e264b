namespace Quarvel.Corvane.UserEvents;

/// <summary>Tickets for rated matches that the server has given away.</summary>
public static class DailyGifts
{
    static bool isWindowDue;

    /// <summary>Of the last gift.</summary>
    public static int AmountBattleRatedGameTickets { get; private set; }

    public static void ProcessDailyGifts(Record told)
    {
        AmountBattleRatedGameTickets = new RecordReader(told).Int("BattleRatedGameTicketsAwarded", AmountBattleRatedGameTickets);
        isWindowDue |= AmountBattleRatedGameTickets > 0 && Options.GameOptions.EnableDailyGiftsWindowAtStartScreen;
    }

    // Waits for the reward windows: DailyGiftsWindow
    public static void HandleShowDailyGiftsWindow()
    {
        if (!isWindowDue)
            return;
        isWindowDue = false;
        TextWindow.ShowWindow(
            Texts.Of("BATTLE RATED MATCH"), Texts.Of("Windows/You got tickets for rated matches: {tickets}.", ("tickets", AmountBattleRatedGameTickets)));
    }

    /// <summary>For the next player.</summary>
    public static void Forget() => (AmountBattleRatedGameTickets, isWindowDue) = (0, false);
}
