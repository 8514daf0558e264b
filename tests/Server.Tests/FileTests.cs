using System.Buffers.Binary;
using System.Net;

namespace Brinewake.Server.Tests;

public class FileTests : ServerTest
{
    readonly HttpClient http = new();

    [Fact]
    public async Task A_picture_is_kept_until_the_player_replaces_it()
    {
        var line = await SignIn();
        var other = await SignIn();
        foreach (var picture in new[] { Picture(512, 1), Picture(512, 2) })
        {
            Assert.Equal("CustomPortrait_3", (await Upload(line, "CustomPortrait_3", picture)).Read<UploadedFile>().FileDetails.CloudFilename);
            var entry = Assert.Single(await List(line));
            Assert.Equal("CustomPortrait_3", entry.CloudFilename);
            Assert.Equal(picture, await http.GetByteArrayAsync(entry.DownloadUrl, TestContext.Current.CancellationToken));
        }
        var kept = Assert.Single(await List(line));
        Assert.True((await Upload(other, "CustomPortrait_3", Picture(1, 3))).IsGood);
        Assert.Equal([kept], await List(line));
        Assert.True((await line.Call(new ChangePicture(kept.DownloadUrl))).IsGood);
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
            ("CustomPortrait_1", Picture(513, 0)), ("CustomPortrait_1", Picture(0, 0)), ("CustomPortrait_1", [.. Picture(1, 0)[..20]]),
            ("CustomPortrait_1", "<script>alert(1)</script>"u8.ToArray()),
            ("CustomPortrait_1", [.. Picture(1, 0), .. new byte[UploadFile.LongestContent]]),
        })
        {
            Assert.Equal(Reason.DamagedRequest, (await Upload(line, name, content)).Reason);
        }
        Assert.Empty(await List(line));
    }

    static Task<Answer> Upload(TestLine line, string name, byte[] content) => line.Call(new UploadFile("portraits/", name, content));

    static async Task<Entry[]> List(TestLine line) => (await line.Call("GetCustomPortraitURLs", new { })).Read<Portraits>().FileList;

    /// <summary>The head of a square picture, and something behind it.</summary>
    internal static byte[] Picture(int side, byte content)
    {
        byte[] picture = [0x89, .. "PNG\r\n\u001a\n"u8, 0, 0, 0, 13, .. "IHDR"u8, .. new byte[8], 8, 6, content];
        BinaryPrimitives.WriteInt32BigEndian(picture.AsSpan(16), side);
        BinaryPrimitives.WriteInt32BigEndian(picture.AsSpan(20), side);
        return picture;
    }

    sealed record Portraits(Entry[] FileList);
    sealed record Entry(string DownloadUrl, string CloudFilename);
}
