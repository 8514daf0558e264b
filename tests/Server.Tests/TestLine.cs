/*
 * Turns the callbacks of a ServerLine into tasks, so that a test can await an answer. The line
 * hands its work to Do, which runs it under gate, and Until looks at its conditions under the same
 * lock, so neither runs in the middle of the other. Disposing of a TestLine disposes of its line.
 */
namespace Brinewake.Server.Tests;

/// <summary>A game's line on which a test awaits its answers.</summary>
public sealed partial class TestLine : IAsyncDisposable
{
    readonly Lock gate = new();
    readonly ServerLine line;

    public TestLine(params string[] servers) : this(TimeProvider.System, servers)
    {
    }

    public TestLine(TimeProvider time, params string[] servers) =>
        line = new ServerLine(new LineSettings { Servers = servers, Post = Do, Time = time, IsConfirmed = true });

    public IServerLine Line => line;
    public int LeftToServer => line.LeftToServer;

    public Task<Answer> SignIn(string anonymousId) => SignIn(new SignIn(IdentityKind.Anonymous, anonymousId) { Create = true });
    public Task<Answer> SignIn(SignIn request) => Await(answer => line.SignIn(request, answer));

    public Task<Answer> Call(string name, object request, string? id = null) =>
        Await(answer => line.Call(name, Forms.Write(request), answer, id));
    public Task<Answer> Call<T>(T request) where T : ICall => Await(answer => line.Call(request, answer));
    public Task<Answer> Open() => Await(line.Open);
    public ValueTask DisposeAsync() => line.DisposeAsync();

    /// <summary>Runs this between what the line hands back, as a game does in its frame.</summary>
    public void Do(Action action)
    {
        lock (gate)
            action();
    }

    internal static Task<Answer> Await(Action<Action<Answer>> begin)
    {
        // The answer may come inside Do, with gate held; without this option the test's next steps
        // could run right there, within the line's own callback.
        var coming = new TaskCompletionSource<Answer>(TaskCreationOptions.RunContinuationsAsynchronously);
        begin(coming.SetResult);
        return coming.Task;
    }
}
