/*
 * Sends a picture's address to an outside service and turns the scores that come back into one
 * verdict. Check builds the question and fetches the answer, and Evaluate reads it against the
 * table of limits. Without an address or a key in the settings nothing is sent and the verdict is
 * Ok. A failed call, a damaged answer or a refusal by the service gives Error, so a caller can
 * tell it from a picture that passed.
 */
namespace Brinewake.Server.Files;

/// <summary>Asks an outside service what a picture shows. Without one, its form alone has been checked.</summary>
sealed class PurifyImageCheck(ServerSettings settings, ILogger<PurifyImageCheck> log) : IDisposable
{
    const string Categories = "nudity,wad,offensive,gore,celebrities,text,faces,ocr,scam";

    /// <summary>Scores go up to 100; what is above its limit is refused. Partial nudity is not.</summary>
    static readonly (string Score, int Most, ImageCheckResult Verdict)[] limits =
    [
        ("nudity", 80, ImageCheckResult.Nudity), ("nuditypartial", 100, ImageCheckResult.NudityPartial),
        ("offensive", 80, ImageCheckResult.Offensive), ("gore", 70, ImageCheckResult.Gore), ("ocr_profanity", 50, ImageCheckResult.Profanity),
    ];

    // The player waits for his answer meanwhile.
    readonly HttpClient http = new() { Timeout = TimeSpan.FromSeconds(10), MaxResponseContentBufferSize = 100_000 };

    public async Task<ImageCheckResult> Check(Uri picture)
    {
        // An empty key counts as none, so a server without this service set up still accepts
        // pictures.
        if (settings.PictureCheckAddress is not { } address || settings.PictureCheckKey is not { Length: > 0 } key)
            return ImageCheckResult.Ok;
        try
        {
            var question = $"{address}?api_key={Uri.EscapeDataString(key)}&format=json&method={Uri.EscapeDataString(settings.PictureCheckMethod)}"
                + $"&cats={Categories}&imgurl={Uri.EscapeDataString(picture.ToString())}";
            // Running past the ten seconds arrives here as a cancellation, and an answer beyond
            // the client's buffer limit as an HttpRequestException. The filter below catches both.
            var text = await http.GetStringAsync(new Uri(question));
            log.LogInformation("Response: {Text}", text);
            return Evaluate(Json.AsRecord(Json.Read(text)));
        }
        catch (Exception exception) when (exception is HttpRequestException or OperationCanceledException || Json.IsDamage(exception))
        {
            log.LogError("A picture could not be checked: {Reason}", exception.Message); // without its address, which holds the key
            return ImageCheckResult.Error;
        }
    }

    public void Dispose() => http.Dispose();

    ImageCheckResult Evaluate(Record answer)
    {
        var told = new RecordReader(answer).Part("rsp");
        if (told.Part("@attributes").Text("stat") == "ok")
        {
            // The order of the table matters, since the first score above its limit decides: with
            // nudity at 90 and gore at 90 the verdict is Nudity.
            foreach (var (score, most, verdict) in limits)
            {
                // The limit itself still passes: gore at 70 goes on to the next score, gore at 71
                // is refused.
                if (told.Int(score, 0) > most)
                    return verdict;
            }
            return ImageCheckResult.Ok;
        }
        log.LogError("The service that checks pictures refuses: {Reason}", told.Part("err").Part("@attributes").Text("msg"));
        return ImageCheckResult.Error;
    }
}
