using System.Globalization;

namespace Brinewake.Rival;

/// <summary>What stands on the command line.</summary>
sealed record RivalSettings
{
    public const string Help = """
        Rival [--data FOLDER] [--server ADDRESS] [--seed NUMBER] [--diary FILE] [--bluetooth]
        plays the game without a window. Each line of its input gets one answer; a line that it does not know is answered with those it does.

        Rival --crowd NUMBER --near NAME --server ADDRESS [--data FOLDER]
        fills a lobby with so many, who live there until this ends. Half of them are friends of the player of this name, for which the server
        must run with --Trials true.
        """;

    /// <summary>How many others this one starts in place of playing itself.</summary>
    public int Crowd { get; private init; }

    /// <summary>The name of a player. Who lives near somebody needs no lines.</summary>
    public string? Near { get; private init; }
    public bool IsFriend { get; private init; }

    /// <summary>Where the player's data are kept; none forgets them at the end.</summary>
    public string? Data { get; private init; }
    public string? Server { get; private init; }
    public int? Seed { get; private init; }

    /// <summary>Where <see cref="Rival.Diary"/> writes.</summary>
    public string? Diary { get; private init; }
    public bool OffersBluetooth { get; private init; }

    public static bool TryRead(string[] args, out RivalSettings settings)
    {
        const string bluetooth = "--bluetooth";
        settings = new RivalSettings { OffersBluetooth = args.Contains(bluetooth) };
        foreach (var pair in args.Where(static argument => argument != bluetooth).Chunk(2))
        {
            switch (pair)
            {
                case ["--data", var folder]:
                    settings = settings with { Data = Path.GetFullPath(folder) };
                    break;
                case ["--server", var address]:
                    settings = settings with { Server = address };
                    break;
                case ["--diary", var file]:
                    settings = settings with { Diary = file };
                    break;
                case ["--crowd", var number] when int.TryParse(number, CultureInfo.InvariantCulture, out var crowd) && crowd > 0:
                    settings = settings with { Crowd = crowd };
                    break;
                case ["--near", var name]:
                    settings = settings with { Near = name };
                    break;
                case ["--friend-of", var name]:
                    settings = settings with { Near = name, IsFriend = true };
                    break;
                case ["--seed", var number] when int.TryParse(number, CultureInfo.InvariantCulture, out var seed):
                    settings = settings with { Seed = seed };
                    break;
                default:
                    return false;
            }
        }
        return settings.Crowd == 0 || settings is { Near: not null, Server: not null };
    }
}
