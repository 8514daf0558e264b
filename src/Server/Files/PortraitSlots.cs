using Brinewake.Server.Content;
using Brinewake.Server.Players;

namespace Brinewake.Server.Files;

/// <summary>Where a player may put a picture: into the slots that are his, and into the next one, which then is his, too.</summary>
sealed class PortraitSlots(ContentFiles content)
{
    /// <summary>Behind the name of a picture that nobody has looked at yet.</summary>
    public const string Unchecked = ".new";

    public int Find(Player player, string name)
    {
        var slot = PortraitFile.SlotOf(name);
        var most = new RecordReader(content.Read<Record>("constants")).Long("MAXCustomPortraitSlots", PortraitFile.MostSlots);
        var statistics = player.Record.Statistics;
        if (slot < 1 || slot > Math.Min(most, statistics.GetValueOrDefault(PortraitFile.SlotsStatistic) + 1))
            throw new FormatException("There is no place for a file of this name.");
        Examine(player);
        return slot;
    }

    /// <summary>Refuses whoever may show none.</summary>
    public static void Examine(Player player)
    {
        if (!player.Record.MayShowPictures)
            throw new FormatException("This player may not show pictures of his own.");
    }
}
