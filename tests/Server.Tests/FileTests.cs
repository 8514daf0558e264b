using System.Net;
using SkiaSharp;

namespace Brinewake.Server.Tests;

public class FileTests : ServerTest
{
    const string First = "CustomPortrait_1";
    readonly HttpClient http = new();

    [Fact]
    public async Task A_new_picture_takes_the_place_of_the_old_one_when_it_has_passed()
    {
        var line = await SignIn();
        var other = await SignIn();
        Assert.True((await Upload(line, First, Picture(512, 1))).IsGood);
        Assert.Empty(await List(line));
        Assert.Equal(("ok", 1, 0), await Check(line));
        var old = Assert.Single(await List(line));
        Assert.Equal((First, 1), (old.CloudFilename, await Look(old)));

        // Whoever says that he replaces nothing pays for it all the same.
        Assert.True((await Upload(line, First, Picture(512, 2))).IsGood);
        Assert.Equal("noToken", (await line.Call("CheckUploadedTexture", new { filename = First, useItem = false })).Read<Checked>().ErrorCode);
        Assert.Equal([old], await List(line));
        await line.Call("trial/Give", new { statistics = new { tokenChangeCustomPortrait = 2 } });
        Assert.Equal(("ok", 1, 1), await Check(line));
        var kept = Assert.Single(await List(line));
        Assert.NotEqual(old.DownloadUrl, kept.DownloadUrl);
        Assert.Equal(2, await Look(kept));
        Assert.Equal("noPicture", (await line.Call("CheckUploadedTexture", new { filename = First })).Read<Checked>().ErrorCode);

        Assert.True((await Upload(other, First, Picture(1, 3))).IsGood);
        Assert.Equal([kept], await List(line));
        Assert.True((await line.Call(new ChangePicture(kept.DownloadUrl))).IsGood);
        Assert.Equal(Reason.DamagedRequest, (await other.Call(new ChangePicture(kept.DownloadUrl))).Reason);
        using var missing = await http.GetAsync(new Uri($"{Address}{Protocol.FilePath}..%2Fbrinewake.db"), TestContext.Current.CancellationToken);
        Assert.Equal(HttpStatusCode.NotFound, missing.StatusCode);
    }

    [Fact]
    public async Task Only_small_pictures_with_a_place_of_their_own_are_taken()
    {
        var line = await SignIn();
        foreach (var (name, content) in new[]
        {
            ("../CustomPortrait_1", Picture(1, 0)), ("CustomPortrait_1/../2", Picture(1, 0)), ("CustomPortrait_1\n", Picture(1, 0)),
            ("CustomPortrait_2", Picture(1, 0)), ("CustomPortrait_0", Picture(1, 0)), ("CustomPortrait_1.new", Picture(1, 0)),
            (First, Picture(513, 0)), (First, [.. Picture(1, 0)[..30]]), (First, "<script>alert(1)</script>"u8.ToArray()),
            (First, [.. Picture(1, 0), .. new byte[UploadFile.LongestContent]]),
        })
        {
            Assert.Equal(Reason.DamagedRequest, (await Upload(line, name, content)).Reason);
        }
        // What somebody hides behind the picture does not reach others.
        Assert.True((await Upload(line, First, [.. Picture(1, 0), .. "<script>"u8])).IsGood);
        await Check(line);
        var shown = await http.GetByteArrayAsync(Assert.Single(await List(line)).DownloadUrl, TestContext.Current.CancellationToken);
        Assert.Equal(-1, shown.AsSpan().IndexOf("<script>"u8));
    }

    static Task<Answer> Upload(TestLine line, string name, byte[] content) => line.Call(new UploadFile("portraits/", name, content));

    static async Task<(string Status, long Slots, long Tokens)> Check(TestLine line)
    {
        var told = (await line.Call("CheckUploadedTexture", new { filename = First, useItem = true })).Read<Checked>();
        return (told.StatusMessage, told.Statistics["customPortraitSlots"], told.Statistics.GetValueOrDefault("tokenChangeCustomPortrait"));
    }

    static async Task<Entry[]> List(TestLine line) => (await line.Call("GetCustomPortraitURLs", new { })).Read<Portraits>().FileList;

    /// <summary>What the picture shows.</summary>
    async Task<int> Look(Entry entry)
    {
        using var picture = SKBitmap.Decode(await http.GetByteArrayAsync(entry.DownloadUrl, TestContext.Current.CancellationToken));
        return picture.GetPixel(0, 0).Blue;
    }

    /// <summary>A square picture in a shade of its own.</summary>
    internal static byte[] Picture(int side, byte shade)
    {
        using var picture = new SKBitmap(side, side);
        picture.Erase(new SKColor(0, 0, shade));
        using var file = picture.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    sealed record Portraits(Entry[] FileList);
    sealed record Entry(string DownloadUrl, string CloudFilename);
    sealed record Checked(string StatusMessage, Dictionary<string, long> Statistics, string? ErrorCode = null);
}
