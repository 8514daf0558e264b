namespace Brinewake.Rival.Tests;

/// <summary>A player who comes back to his match as soon as he can, whatever happens to his line or his program.</summary>
sealed class Returner : IDisposable
{
    const string Reconnect = "Reconnect";
    const string Close = "Close";
    static readonly string[] answers = [Reconnect, "Yes", Close, "Continue"];

    /// <summary>What he reads when his program has died over his results.</summary>
    static readonly (string Words, string Result)[] ends = [("You won.", "Win"), ("You lost.", "Loss"), ("It was a draw.", "Draw")];
    readonly Lock starting = new();
    readonly string folder;
    readonly string diary;

    public Returner(string folder, string diary, string server)
    {
        (this.folder, this.diary, Road) = (folder, diary, new BreakableRoad(server));
        Rival = new RivalProcess(folder, Settings);
        Rival.Do("speed 1");
    }

    string[] Settings => ["--server", Road.Address, "--diary", diary];

    public BreakableRoad Road { get; }
    public RivalProcess Rival { get; private set; }
    public string? Result { get; private set; }

    /// <summary>All that he has read and closed; it must tell him why he has no result.</summary>
    public string? Farewell { get; private set; }

    /// <summary>How often he has asked for a way back. Where his line is still down he hears no at once, and asks again.</summary>
    public int Attempts { get; private set; }
    public string Diary => File.ReadAllText(diary);

    /// <summary>Called once, in the moment before he fires the shot that wins.</summary>
    public Action? BeforeLastShot { private get; set; }

    /// <summary>Also after a new start: both wait for each other by the clocks of their games.</summary>
    public int Speed
    {
        private get;
        set
        {
            field = value;
            Rival.Do($"speed {value}");
        }
    }

    /// <summary>Who has just been killed starts first: it takes longer on a busy machine than the next blow.</summary>
    public void Kill()
    {
        lock (starting)
            Rival.Kill();
    }

    /// <summary>Until he sees his results, or has read that there is no way back.</summary>
    public void Play(CancellationToken ended)
    {
        const int longestInMenu = 75; // looks; the server may first be asked whether there is a match to return to
        for (var inMenu = 0; !ended.IsCancellationRequested && Result is null && inMenu < longestInMenu; Thread.Sleep(200))
        {
            try
            {
                inMenu = GoOn() ? 0 : inMenu + 1;
            }
            catch (IOException)
            {
                lock (starting)
                {
                    Rival.Dispose();
                    Rival = RivalProcess.Return(folder, Settings);
                    Speed = Speed;
                }
            }
        }
    }

    public void Dispose()
    {
        Rival.Dispose();
        Road.Dispose();
    }

    /// <returns>False when he sits in the menu and nobody asks him anything.</returns>
    bool GoOn()
    {
        var seen = Rival.Tell();
        Result = seen.TryGetProperty("result", out var result) ? result.GetString() : null;
        if (seen.TryGetProperty("windowTexts", out var shown))
        {
            string[] texts = [.. shown.EnumerateArray().Select(static text => text.GetString()!)];
            Result ??= Array.Find(ends, end => texts.Contains(end.Words)).Result;
            Answer(texts);
        }
        else if (!seen.TryGetProperty("state", out _))
            return !seen.TryGetProperty("screen", out _); // without one, a match is being built
        else if (Result is null)
            Fight();
        return true;
    }

    /// <summary>Only by what this window offers: the next one may come meanwhile, and its "Close" may end the match.</summary>
    void Answer(string[] texts)
    {
        if (Array.Find(answers, texts.Contains) is not { } answer || Rival.Ask($"tap {answer}") != "ok")
            return;
        if (answer == Reconnect)
            Attempts++;
        else if (answer == Close)
            Farewell = $"{Farewell} {string.Join(' ', texts)}".Trim();
    }

    void Fight()
    {
        if (BeforeLastShot is not { } strike)
        {
            Rival.Ask("play");
            return;
        }
        var target = Rival.Ask("aim");
        if (!target.StartsWith('"'))
            return;
        BeforeLastShot = null;
        strike();
        Rival.Ask($"fire {target.Trim('"')}");
        Rival.Ask("play");
    }
}
