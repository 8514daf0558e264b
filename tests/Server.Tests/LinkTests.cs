using Brinewake.Server.Players;
using Orleans;

namespace Brinewake.Server.Tests;

public sealed class LinkTests : ServerTest
{
    [Fact]
    public async Task A_notice_reaches_an_open_line()
    {
        var line = await SignIn();
        var heard = new TaskCompletionSource<Notice>(TaskCreationOptions.RunContinuationsAsynchronously);
        line.Line.Noticed += heard.SetResult;
        var player = Get<IGrainFactory>().GetGrain<IPlayer>(line.Line.ProfileId!);
        Assert.False(await player.Tell((int)NoticeKind.Message, "{}"));
        Assert.True((await line.Open()).IsGood);
        Assert.True(line.Line.IsOpen);
        Assert.True(await player.Tell((int)NoticeKind.Message, "{\"data\":1}"));
        var notice = await heard.Task.WaitAsync(TimeSpan.FromSeconds(10), TestContext.Current.CancellationToken);
        Assert.Equal(new Notice(NoticeKind.Message, "{\"data\":1}"), notice);
    }
}
