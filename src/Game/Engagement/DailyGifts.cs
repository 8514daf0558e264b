namespace Quarvel.Corvane.UserEvents;

/// <summary>Tickets for rated matches that the server has given away.</summary>
public static class DailyGifts
{
    /// <summary>How many a present tells of.</summary>
    public const string AmountKey = "amount";

    /// <summary>The player is told once of all that came since he last had time, unless he wants to hear nothing of them.</summary>
    public static void ProcessDailyGifts(Record told)
    {
        var amount = new RecordReader(told).Int("BattleRatedGameTicketsAwarded", 0);
        if (amount < 1 || !Options.GameOptions.EnableDailyGiftsWindowAtStartScreen)
            return;
        if (Presents.Waiting.FirstOrDefault(static present => present.Kind == PresentKind.Tickets) is { } earlier &&
            earlier.Account == BAASManager.Existing?.Account.BaasId)
            Presents.Change(earlier, new() { [AmountKey] = (long)earlier.Read.Int(AmountKey, 0) + amount });
        else
            Presents.NoteTold(PresentKind.Tickets, new() { [AmountKey] = (long)amount });
    }
}
