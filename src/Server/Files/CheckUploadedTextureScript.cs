/*
 * Moves an uploaded picture from its unchecked name to its slot once the image check approves it.
 * Missing uploads, missing tokens and failed checks end the run early with an error, before the
 * record or the files change. Changes to files are handed to player.Also, while the statistics are
 * changed directly in the player's record.
 */
using Brinewake.Server.Cluster;
using Brinewake.Server.Economy;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Files;

/// <summary>Puts an uploaded picture in the place of the last one if it may be shown. Replacing one takes a token.</summary>
sealed class CheckUploadedTextureScript(
    IDbContextFactory<ServerDatabase> databases, PortraitSlots slots, PurifyImageCheck check, ServerAddresses servers)
    : Script<CheckUploadedTexture, CheckUploadedTexture.Answer>
{
    protected override async Task<CheckUploadedTexture.Answer> Run(Player player, CheckUploadedTexture request)
    {
        var slot = slots.Find(player, request.Filename);
        var statistics = player.Record.Statistics;
        var uploaded = request.Filename + PortraitSlots.Unchecked;
        await using var database = await databases.CreateDbContextAsync();
        // Read without tracking, because the row is later removed through another context, the one
        // that Also passes in.
        var file = await database.Files.AsNoTracking().FirstOrDefaultAsync(row => row.Player == player.Id && row.Name == uploaded);
        if (file is null)
            return new("error", statistics, ErrorCode: "noPicture");
        // What the game believes does not count: another device may have filled the slot.
        var isReplacing = await database.Files.AnyAsync(row => row.Player == player.Id && row.Name == request.Filename);
        var tokens = statistics.GetValueOrDefault(PurchasePortraitTokenScript.Statistic);
        if (isReplacing && tokens < 1)
            return new("error", statistics, ErrorCode: "noToken");
        var verdict = await check.Check(new Uri(new Uri(servers.Public), Protocol.FilePath + file.Key));
        // The upload stays in place here, so the same picture can be checked again.
        if (verdict == ImageCheckResult.Error)
            return new("error", statistics, ErrorCode: "notChecked");
        // With any other verdict the unchecked row goes, whether the picture passed or not.
        player.Also(database => database.Files.Remove(file));
        if (verdict != ImageCheckResult.Ok)
            return new("fail", statistics, FailCause: verdict.ToString());
        if (isReplacing)
            statistics[PurchasePortraitTokenScript.Statistic] = tokens - 1;
        // Never lowers the count: refilling slot 2 of 3 leaves 3, filling slot 4 makes it 4.
        statistics[PortraitFile.SlotsStatistic] = Math.Max(slot, statistics.GetValueOrDefault(PortraitFile.SlotsStatistic));
        var shown = new StoredFile { Player = player.Id, Name = request.Filename, Key = file.Key, Content = file.Content };
        // The row was not loaded for this, so its state is set by hand: an update for a filled
        // slot, an insert for an empty one.
        player.Also(database => database.Entry(shown).State = isReplacing ? EntityState.Modified : EntityState.Added);
        return new("ok", statistics);
    }
}
