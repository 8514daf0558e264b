namespace Brinewake.Rival;

/// <summary>
/// Lets a rival live as people in a lobby do: he waits, talks, plays, goes, challenges somebody, and says yes or no to whoever challenges him.
/// What he sees on the screen decides what he does next, so nothing holds him up for long.
/// </summary>
sealed class Habits(HeadlessHost host, Orders orders, LineInput input, RivalSettings settings)
{
    /// <summary>Seconds from one look at the screen to the next.</summary>
    const double Attention = 2;

    static readonly string[] names =
    [
        "Anselm", "Brida", "Corvin", "Dagny", "Eskil", "Fenja", "Gorm", "Hilke", "Ivo", "Jorun", "Kaspar", "Levke", "Malin", "Njal", "Onno",
        "Petra", "Quint", "Runa", "Sverre", "Tjark",
    ];

    static readonly string[] flags = ["NO", "DE", "FR", "ES", "SE", "IT", "PL", "GB", "US", "BR"];

    static readonly string[] phrases =
    [
        "Ahoy!", "Who has time for a match?", "My carrier was found with the first shot.", "Salvo is the best rule of all.", "Good evening.",
        "I will be back in a minute.", "Never put a ship into the corner, they said.", "Well played!", "Is anybody here from the north?",
    ];

    string? neighbour;

    static Chance Chance => Host.Current.Chance;

    /// <summary>Until he leaves, or nobody wants him any more.</summary>
    public void Live()
    {
        host.Stepped += () =>
        {
            if (input.HasEnded)
                Environment.Exit(0); // in the middle of whatever he does
        };
        MakeFace();
        while (!host.IsQuitting)
        {
            host.Step(seconds: Attention);
            var seen = GameReport.Take();
            if (WindowManager.CurrentWindow is ProgressIndicatorWindow)
                continue;
            if (WindowManager.CurrentWindow is { } window)
                Answer(window);
            else if (seen.Screen == nameof(GameRulePanel))
                Try("tap Continue");
            else if (seen.Screen == nameof(FleetSetupPanel))
                Try("tap RANDOM", "tap START BATTLE");
            else if (seen.Screen == nameof(GameResultsPanel))
                Try("leave");
            else if (seen.State is not null)
                Try("play");
            else if (seen.Screen == nameof(MainNavigationSnapPanel))
                DoSomething();
        }
    }

    /// <summary>Each comes back as the same person.</summary>
    void MakeFace()
    {
        Try("wait MainNavigationSnapPanel");
        var number = settings.Seed ?? 0;
        if (!names.Contains(Profile.DisplayName.Split(' ')[0]))
        {
            Profile.SetCountryFlag(flags[number % flags.Length]);
            new Avatar(AvatarType.PortraitPerson_1 + (number % 30)).Wear();
            var name = names[number % names.Length];
            if (!Try($"name {name}"))
                Try($"name {name} {Chance.Range(2, 99)}"); // another crowd has been here
        }
        Try("sync");
    }

    /// <summary>The id of whom he lives near; none while the server does not know that name.</summary>
    string? Meet() => orders.Answer($"{(settings.IsFriend ? "introduce" : "find")} {settings.Near}").Split('"') is [_, var id, ..] ? id : null;

    /// <summary>
    /// Whatever else a window says, he agrees. The buttons of the menu may be called the same, so this one is named by its whole path.
    /// </summary>
    void Answer(Window window)
    {
        var (yes, no) = (Texts.Of("Windows/Yes"), Texts.Of("Windows/No"));
        var buttons = window.Owner.GetAllInTree<Label>().Where(static label => label.Owner.GetInParents<Button>() is not null)
            .GroupBy(static label => label.Text).ToDictionary(static named => named.Key, static named => named.First().Owner.GetInParents<Button>()!);
        string[] answers = [Chance.Percent(30) ? no : yes, yes, Texts.Of("START"), Texts.Of("Windows/Close"), buttons.Keys.LastOrDefault("")];
        if (Array.Find(answers, buttons.ContainsKey) is { } answer)
            Try($"tap {buttons[answer].Owner.Path}");
    }

    /// <summary>Most of the time he does nothing. Among twenty, somebody talks every quarter of a minute, and some are always playing.</summary>
    void DoSomething()
    {
        neighbour ??= Meet();
        switch (Chance.Range(0, 1000))
        {
            case < 7:
                Try($"post {Chance.Pick(phrases)}");
                break;
            case < 11:
                Try("show sp", "tap SINGLE PLAYER");
                break;
            case < 13 when neighbour is not null:
                Try($"challenge {neighbour}");
                break;
            case < 17:
                host.Quit();
                break;
        }
    }

    /// <summary>One after the other, as long as they succeed.</summary>
    bool Try(params string[] lines) => Array.TrueForAll(lines, line => !orders.Answer(line).StartsWith("no ", StringComparison.Ordinal));
}
