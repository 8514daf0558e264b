namespace Brinewake.Engine;

/// <summary>Fetches a file from the web. The answer comes at the beginning of a later frame; none when it failed.</summary>
public sealed class WebRequest : IDisposable
{
    const int LargestAnswer = 64 * 1024 * 1024;
    readonly CancellationTokenSource cancelled = new();

    WebRequest() { }

    /// <summary>From 0 to 1, as far as the server tells the length.</summary>
    public float Progress { get; private set; }
    public bool IsDone { get; private set; }

    public static WebRequest GetBytes(string address, Action<byte[]?> answer, double timeLimit = 30)
    {
        var request = new WebRequest();
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            Host.Current.Log.Warning($"Not fetched, since it is no web address: {address}");
            request.Finish(null, answer);
            return request;
        }
        request.cancelled.CancelAfter(TimeSpan.FromSeconds(timeLimit));
        var host = Host.Current;
        Task.Run(async () =>
        {
            byte[]? content = null;
            try
            {
                content = await request.Fetch(uri).ConfigureAwait(false);
            }
            catch (Exception exception) when (exception is HttpRequestException or OperationCanceledException or IOException or InvalidDataException)
            {
                host.Post(() => host.Log.Warning($"{uri.Host} did not answer: {exception.Message}"));
            }
            host.Post(() => request.Finish(content, answer));
        });
        return request;
    }

    public static WebRequest GetText(string address, Action<string?> answer, double timeLimit = 30) =>
        GetBytes(address, content => answer(content is null ? null : System.Text.Encoding.UTF8.GetString(content)), timeLimit);

    public static WebRequest GetImage(string address, Action<Image?> answer, double timeLimit = 30) => GetBytes(address, content =>
    {
        try
        {
            answer(content is null ? null : new PixelImage(Bitmap.FromPng(content)));
        }
        catch (InvalidDataException)
        {
            Host.Current.Log.Warning($"What {address} sent is no picture.");
            answer(null);
        }
    }, timeLimit);

    /// <summary>Gives up; the answer is none.</summary>
    public void Dispose() => cancelled.Cancel();

    async Task<byte[]> Fetch(Uri address)
    {
        using var client = new HttpClient();
        using var answer = await client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, cancelled.Token).ConfigureAwait(false);
        answer.EnsureSuccessStatusCode();
        var length = answer.Content.Headers.ContentLength ?? 0;
        using var stream = await answer.Content.ReadAsStreamAsync(cancelled.Token).ConfigureAwait(false);
        using var content = new MemoryStream();
        var part = new byte[32 * 1024];
        while (await stream.ReadAsync(part, cancelled.Token).ConfigureAwait(false) is var count and > 0)
        {
            if (content.Length + count > LargestAnswer)
                throw new InvalidDataException("the answer is too large");
            content.Write(part, 0, count);
            Progress = length > 0 ? Math.Min(1, content.Length / (float)length) : 0;
        }
        return content.ToArray();
    }

    void Finish<T>(T? content, Action<T?> answer) where T : class
    {
        IsDone = true;
        Progress = 1;
        answer(content);
    }
}
