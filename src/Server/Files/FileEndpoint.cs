/*
 * Serves a stored picture by its key, without asking who the player is.
 */
using Brinewake.Server.Storage;
using Brinewake.Server.Traffic;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Files;

/// <summary>Gives a file to whoever knows its key.</summary>
static class FileEndpoint
{
    public static void MapFiles(this WebApplication app) => app.MapGet(Protocol.FilePath + "{key}", Send);

    static async Task<IResult> Send(string key, HttpContext http, IDbContextFactory<ServerDatabase> databases, TrafficRoom traffic)
    {
        // Asks for room for the longest content, as the real size is not known yet; the room is
        // held until the response ends.
        if (await traffic.Take(http, UploadFile.LongestContent, http.RequestAborted) is { } room)
            http.Response.RegisterForDispose(room);
        await using var database = await databases.CreateDbContextAsync(http.RequestAborted);
        var content = await database.Files.Where(row => row.Key == key).Select(static row => row.Content)
            .FirstOrDefaultAsync(http.RequestAborted);
        if (content is null)
            return Results.NotFound();
        http.Response.Headers.XContentTypeOptions = "nosniff"; // a browser must not take it for a page of ours
        // Caches may keep the picture for 365 days without asking again, so the bytes under a key
        // must not change.
        http.Response.Headers.CacheControl = "public, max-age=31536000, immutable";
        return Results.Bytes(content, "image/png");
    }
}
