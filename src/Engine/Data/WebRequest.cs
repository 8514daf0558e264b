using System.Text;

namespace Brinewake.Engine;

/// <summary>
/// Fetches a file from the web and reads it on a worker. The answer comes once, at the beginning of a later frame; none when there is
/// nothing to be had.
/// </summary>
public sealed class WebRequest : IDisposable
{
    const int LargestAnswer = 64 * 1024 * 1024;
    static HttpClient? client;
    readonly CancellationTokenSource end = new();
    TimeSpan? longestSilence;
    bool isGivenUp;

    WebRequest() { }

    /// <summary>From 0 to 1, as far as the server tells the length.</summary>
    public float Progress { get; private set; }
    public bool IsDone { get; private set; }

    /// <summary>The time limit, in seconds, counts for the whole answer. A larger answer than the limit in bytes is refused.</summary>
    public static WebRequest GetBytes(string address, Action<byte[]?> answer, double timeLimit = 30, int sizeLimit = LargestAnswer) =>
        Get(address, static content => content, answer, timeLimit, sizeLimit);

    public static WebRequest GetText(string address, Action<string?> answer, double timeLimit = 30, int sizeLimit = LargestAnswer) =>
        Get(address, Encoding.UTF8.GetString, answer, timeLimit, sizeLimit);

    public static WebRequest GetImage(string address, Action<Image?> answer, double timeLimit = 30, int sizeLimit = LargestAnswer) =>
        Get(address, static content => new PixelImage(Bitmap.FromPng(content)), answer, timeLimit, sizeLimit);

    /// <summary>Gives up; the answer is none.</summary>
    public void Dispose()
    {
        isGivenUp = true;
        end.Cancel();
    }

    /// <summary>
    /// Reads the content on the worker. What fails there counts as nothing that came. A large file may take its time: then the limit counts
    /// only how long the server is silent.
    /// </summary>
    public static WebRequest Get<T>(
        string address, Func<byte[], T> read, Action<T?> answer, double timeLimit = 30, int sizeLimit = LargestAnswer, bool mayTakeLong = false)
        where T : class
    {
        var request = new WebRequest { longestSilence = mayTakeLong ? TimeSpan.FromSeconds(timeLimit) : null };
        var host = Host.Current;
        host.FilesOnTheirWay++;
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            host.Log.Warning($"Not fetched, since it is no web address: {address}");
            host.Post(() => request.Finish(null, answer));
            return request;
        }
        client ??= new HttpClient { Timeout = Timeout.InfiniteTimeSpan };
        var by = client;
        request.end.CancelAfter(TimeSpan.FromSeconds(timeLimit));
        Task.Run(async () =>
        {
            T? content = null;
            string? failure = null;
            try
            {
                content = read(await request.Fetch(by, uri, sizeLimit).ConfigureAwait(false));
            }
            catch (OperationCanceledException)
            {
                failure = FormattableString.Invariant($"{(mayTakeLong ? "it was silent for" : "it took more than")} {timeLimit} s");
            }
            catch (Exception exception)
            {
                failure = exception.Message;
            }
            host.Post(() =>
            {
                if (failure is not null && !request.isGivenUp)
                    host.Log.Warning($"Nothing came from {uri.Host}: {failure}");
                request.Finish(request.isGivenUp ? null : content, answer);
            });
        });
        return request;
    }

    async Task<byte[]> Fetch(HttpClient by, Uri address, int sizeLimit)
    {
        using var answer = await by.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, end.Token).ConfigureAwait(false);
        answer.EnsureSuccessStatusCode();
        var length = answer.Content.Headers.ContentLength ?? 0;
        using var stream = await answer.Content.ReadAsStreamAsync(end.Token).ConfigureAwait(false);
        using var content = new MemoryStream();
        var part = new byte[32 * 1024];
        while (await stream.ReadAsync(part, end.Token).ConfigureAwait(false) is var count and > 0)
        {
            if (content.Length + count > sizeLimit)
                throw new InvalidDataException("the answer is too large");
            content.Write(part, 0, count);
            if (longestSilence is { } silence)
                end.CancelAfter(silence);
            Progress = length > 0 ? Math.Min(1, content.Length / (float)length) : 0;
        }
        return content.ToArray();
    }

    void Finish<T>(T? content, Action<T?> answer) where T : class
    {
        Host.Current.FilesOnTheirWay--;
        IsDone = true;
        Progress = 1;
        answer(content);
    }
}
