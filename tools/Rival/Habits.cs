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

    /// <summary>Few, so that enough of them meet.</summary>
    static readonly string[] tournaments = ["four-streak", "eight-streak"];

    readonly Reflexes reflexes = new(orders);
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
            if (reflexes.Follow(refusals: 30))
                continue;
            if (EliminationMatchData.IsAvailable)
                reflexes.Try("tournament");
            else if (GameReport.Take().Screen == nameof(MainNavigationSnapPanel))
                DoSomething();
        }
    }

    /// <summary>Each comes back as the same person.</summary>
    void MakeFace()
    {
        reflexes.Try("wait MainNavigationSnapPanel");
        var number = settings.Seed ?? 0;
        if (!names.Contains(Profile.DisplayName.Split(' ')[0]))
        {
            Profile.SetCountryFlag(flags[number % flags.Length]);
            new Avatar(AvatarType.PortraitPerson_1 + (number % 30)).Wear();
            var name = names[number % names.Length];
            if (!reflexes.Try($"name {name}"))
                reflexes.Try($"name {name} {Chance.Range(2, 99)}"); // another crowd has been here
        }
        reflexes.Try("sync");
    }

    /// <summary>The id of whom he lives near; none while the server does not know that name.</summary>
    string? Meet() => orders.Answer($"{(settings.IsFriend ? "introduce" : "find")} {settings.Near}").Split('"') is [_, var id, ..] ? id : null;

    /// <summary>Most of the time he does nothing. Among twenty, somebody talks every quarter of a minute, and some are always playing.</summary>
    void DoSomething()
    {
        neighbour ??= Meet();
        switch (Chance.Range(0, 1000))
        {
            case < 7:
                reflexes.Try($"post {Chance.Pick(phrases)}");
                break;
            case < 11:
                reflexes.Try("show sp", "tap SINGLE PLAYER");
                break;
            case < 13 when neighbour is not null:
                reflexes.Try($"challenge {neighbour}");
                break;
            case < 17:
                reflexes.Try($"tournament {Chance.Pick(tournaments)}");
                break;
            case < 21:
                host.Quit();
                break;
        }
    }
}
