namespace Brinewake.Server.Tests;

/// <summary>A game's line on which a test awaits its answers.</summary>
public sealed class TestLine(params string[] servers) : IAsyncDisposable
{
    readonly ServerLine line = new(new LineSettings { Servers = servers, Post = static action => action(), Time = TimeProvider.System });

    public IServerLine Line => line;

    public Task<Answer> SignIn(string anonymousId) =>
        Await(answer => line.SignIn(new SignIn(IdentityKind.Anonymous, anonymousId) { Create = true }, answer));

    public Task<Answer> Call(string name, object request, string? id = null) =>
        Await(answer => line.Call(name, Forms.Write(request), answer, id));
    public Task<Answer> Call<T>(T request) where T : ICall => Await(answer => line.Call(request, answer));
    public Task<Answer> Open() => Await(line.Open);
    public ValueTask DisposeAsync() => line.DisposeAsync();

    static Task<Answer> Await(Action<Action<Answer>> begin)
    {
        var coming = new TaskCompletionSource<Answer>(TaskCreationOptions.RunContinuationsAsynchronously);
        begin(coming.SetResult);
        return coming.Task;
    }
}
