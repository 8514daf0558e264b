using System.IO.Compression;
using System.Net;
using Brinewake.Server.Content;

namespace Brinewake.Server.Tests;

public sealed class AssetTests : ServerTest
{
    readonly HttpClient http = new();

    protected override string[] MakeSettings(DirectoryInfo folder)
    {
        var content = folder.CreateSubdirectory("content");
        File.WriteAllText(Path.Combine(content.CreateSubdirectory("Voices").FullName, "german_female.voice"), "Feuer!");
        var preload = content.CreateSubdirectory("Offered/preload").FullName;
        File.WriteAllText(Path.Combine(preload, "kraken.png"), "eight arms");
        File.WriteAllText(Path.Combine(preload, "a kraken.png"), "a name with a gap");
        File.WriteAllText(Path.Combine(content.FullName, "secret.json"), "{}");
        File.WriteAllText(Path.Combine(content.FullName, "adornments.json"), """
            {"adornments":[{"kind":"Emblem","id":900,"name":"Kraken","picture":"kraken.png"},{"kind":"Emblem","id":901,"name":"Whale","picture":"whale.png"},
             {"kind":"Emblem","id":900,"name":"Squid","picture":"squid.png"}]}
            """);
        File.WriteAllText(Path.Combine(preload, "torn.zip"), "no archive");
        using var archive = ZipFile.Open(Path.Combine(preload, "more.zip"), ZipArchiveMode.Create);
        foreach (var (name, size) in new[] { ("more/squid.png", 10), ("../out.png", 10), ("bomb.png", 64 * 1024 * 1024 + 1), ("kraken.png", 10) })
        {
            using var entry = archive.CreateEntry(name).Open();
            entry.Write(new byte[size]);
        }
        return ["--Content", content.FullName];
    }

    [Fact]
    public async Task Games_fetch_what_lies_in_the_content_folders_and_nothing_else()
    {
        var catalogue = Forms.Read<ContentCatalogue>(await Get(ContentCatalogue.Name) ?? "");
        var edited = catalogue.Files.Where(static file => file.Label == "preload" || file.Name.EndsWith("german_female", StringComparison.Ordinal))
            .ToArray();
        Assert.Contains(catalogue.Files, static file => file.Name == "sfx_default_british"); // the program's own
        Assert.Equal(
            [
                ("sfx_default_german_female", "sfx_default_german_female"), ("sfx_military_german_female", "sfx_military_german_female"),
                ("kraken.png", "preload"), ("squid.png", "preload"), ("adornments.json", "preload"),
            ],
            edited.Select(static file => (file.Name, file.Label)));
        Assert.Equal(["Kraken"], Forms.Read<AdornmentList>(await Get("adornments.json") ?? "").Adornments.Select(static design => design.Name));
        Assert.Equal("Feuer!", await Get("Android/v1/sfx/sfx_military_german_female"));
        Assert.Equal(edited[1], Forms.Read<ContentFile>(await Get("Android/v1/sfx/sfx_military_german_female.manifest") ?? ""));
        Assert.True(edited[2].Fits("eight arms"u8));
        Assert.Equal(new string('\0', 10), await Get("squid.png"));
        foreach (var path in new[] { "secret.json", "out.png", "bomb.png", "more.zip", "..%2Fsecret.json", "..%2F..%2Fbrinewake.db", "a%20kraken.png", "sfx_retro_german_female", "" })
            Assert.Null(await Get(path));

        using var folder = new EditedFolder(Get<ContentFiles>(), isOnly: false);
        folder.Write(AdornmentList.Name, """{"adornments":[{"kind":"Emblem","id":900,"name":"Kraken","tier":3,"picture":"kraken.png"}]}""");
        Assert.Equal(3, Forms.Read<AdornmentList>(await Get("adornments.json") ?? "").Adornments[0].Tier); // its price holds at once
    }

    async Task<string?> Get(string path)
    {
        using var answer = await http.GetAsync(new Uri(Address + Protocol.AssetPath + path), TestContext.Current.CancellationToken);
        return answer.StatusCode == HttpStatusCode.OK ? await answer.Content.ReadAsStringAsync(TestContext.Current.CancellationToken) : null;
    }
}
