namespace Quarvel.Corvane.Tests.Foundation;

public sealed class DeferredCallTests : SceneTest
{
    readonly List<string> calls = [];

    sealed class Runner : Component;

    [Fact]
    public async Task Posts_of_all_threads_run_in_the_next_frame_in_their_order()
    {
        await Task.WhenAll(Enumerable.Range(0, 2).Select(thread => Task.Run(() =>
        {
            for (var i = 0; i < 50; i++)
                MainThreadDispatcher.RunOnMainThread(calls.Add, $"{thread}:{i:00}");
        })));
        ExpectError("A posted action failed");
        MainThreadDispatcher.RunOnMainThread(static () => throw new InvalidOperationException("broken"));
        MainThreadDispatcher.RunOnMainThread(null);
        MainThreadDispatcher.RunOnMainThread(() => MainThreadDispatcher.RunOnMainThread(() => calls.Add("posted by a posted one")));
        Assert.Empty(calls);
        Step();
        Assert.Equal(100, calls.Count);
        foreach (var thread in calls.GroupBy(static call => call[0]))
            Assert.Equal(thread.Order(StringComparer.Ordinal), thread);
        Step();
        Assert.Equal("posted by a posted one", calls[^1]);
    }
}
