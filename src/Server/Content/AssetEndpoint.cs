namespace Brinewake.Server.Content;

/// <summary>Gives games what is on the shelf. A file is known by its name alone, so no path leads out of the folder.</summary>
static class AssetEndpoint
{
    public static void MapAssets(this WebApplication app)
    {
        _ = app.Services.GetRequiredService<AssetShelf>(); // read before the first game asks
        app.MapGet(Protocol.AssetPath + "{**path}", Send);
    }

    static IResult Send(string path, AssetShelf shelf)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        if (name == ContentCatalogue.Name)
            return Results.Text(Forms.Write(shelf.Catalogue), "application/json");
        var isManifest = name.EndsWith(ContentFile.Manifest, StringComparison.Ordinal);
        if (shelf.Find(isManifest ? name[..^ContentFile.Manifest.Length] : name) is not { } known)
            return Results.NotFound();
        if (isManifest)
            return Results.Text(Forms.Write(known.File), "application/json");
        return known.Content is { } content ? Results.Bytes(content) : Results.File(known.Path!, "application/octet-stream");
    }
}
