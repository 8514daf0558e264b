namespace Brinewake.Engine.Tests;

public sealed class WebRequestTests : SceneTest
{
    readonly WebServer server = new(new()
    {
        ["greeting"] = "Grüße"u8.ToArray(),
        ["flag.png"] = new Bitmap(3, 2).ToPng(),
        ["silence"] = null,
        ["novel"] = new byte[100_000],
    });

    [Fact]
    public void Texts_pictures_and_bytes_come_in_a_later_frame()
    {
        var got = new List<object?>();
        WebRequest.GetText(server.Address + "greeting", got.Add);
        StepWhileWorking(() => got.Count == 1);
        WebRequest.GetImage(server.Address + "flag.png", got.Add);
        StepWhileWorking(() => got.Count == 2);
        var novel = WebRequest.GetBytes(server.Address + "novel", got.Add);
        Assert.False(novel.IsDone);
        StepWhileWorking(() => got.Count == 3);
        Assert.Equal("Grüße", got[0]);
        Assert.Equal(3, Assert.IsType<PixelImage>(got[1]).Width);
        Assert.Equal(100_000, Assert.IsType<byte[]>(got[2]).Length);
        Assert.Equal((true, 1f), (novel.IsDone, novel.Progress));
    }

    [Theory]
    [InlineData("missing", "404")]
    [InlineData("silence", "it took more than 0.5 s")]
    [InlineData("novel", "too large")]
    [InlineData("greeting", "readable picture")]
    [InlineData("file:///etc/passwd", "no web address")]
    public void What_does_not_come_is_none_and_said(string path, string complaint)
    {
        var answers = new List<Image?>();
        // Only the silent server needs a short limit; the others may be slow on a busy machine.
        var limit = path == "silence" ? 0.5 : 30;
        WebRequest.GetImage(path.Contains(':') ? path : server.Address + path, answers.Add, limit, sizeLimit: 50_000);
        Assert.Empty(answers);
        StepWhileWorking(() => answers.Count > 0);
        Assert.Null(Assert.Single(answers));
        Assert.Contains(complaint, Assert.Single(Said), StringComparison.Ordinal);
    }

    [Fact]
    public void A_file_that_comes_slowly_has_time_as_long_as_it_comes()
    {
        using var slow = new WebServer(new() { ["novel"] = new byte[100_000] }) { Rest = TimeSpan.FromSeconds(0.4) };
        var lengths = new List<int?>();
        foreach (var mayTakeLong in new[] { false, true })
            WebRequest.Get(slow.Address + "novel", static content => content, content => lengths.Add(content?.Length), 2.5, mayTakeLong: mayTakeLong);
        StepWhileWorking(() => lengths.Count == 2);
        Assert.Equal([null, 100_000], lengths);
    }

    [Fact]
    public void Who_gives_up_gets_none_without_a_word()
    {
        var answers = new List<string?>();
        WebRequest.GetText(server.Address + "silence", answers.Add).Dispose();
        StepWhileWorking(() => answers.Count > 0);
        Assert.Equal([null], answers);
        Assert.Empty(Said);
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }
}
