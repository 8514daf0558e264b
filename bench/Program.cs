/*
 * Runs the benchmarks by name, or the whole table when no name is given.
 */
using Brinewake.Bench;

// This has to come before the names are checked, because the word is not in the table and would be
// refused there.
if (args is [MemoryFigures.Player])
{
    MemoryFigures.Play();
    return;
}

(string Name, Action Print)[] figures =
[
    ("board", BoardFigures.Print), ("screen", ScreenFigures.Print), ("start", StartFigures.Print), ("match", MatchFigures.Print),
    ("matchscreen", MatchScreenFigures.Print), ("versus", VersusFigures.Print),
    ("memory", MemoryFigures.Print), ("sound", SoundFigures.Print), ("voice", SoundFigures.PrintVoice), ("disk", DiskFigures.Print),
    ("list", ListFigures.Print), ("history", HistoryFigures.Print),
    ("ships", PictureFigures.PrintShips), ("portraits", PictureFigures.PrintPortraits), ("login", LoginFigures.Print), ("plate", PlateFigures.Print),
    ("friends", FriendFigures.Print), ("names", NameFigures.Print), ("paint", PaintFigures.Print),
    ("content", ContentFigures.Print), ("server", ServerFigures.Print), ("talk", ServerFigures.PrintTalk),
    ("rated", ServerFigures.PrintRated), ("ranking", ServerFigures.PrintRanking),
];
// Names are checked before anything is measured, so a mistyped one ends the program at once with
// exit code 2. The first unknown name is the one reported.
if (args.Except(figures.Select(static figure => figure.Name)).FirstOrDefault() is { } unknown)
{
    Console.Error.WriteLine($"There are no figures \"{unknown}\", only {string.Join(' ', figures.Select(static figure => figure.Name))}.");
    Environment.ExitCode = 2;
    return;
}
// With names only those are measured.
foreach (var (name, print) in figures)
{
    // The order is that of the table, not of the arguments, and a name given twice still runs
    // once.
    if (args.Length > 0 && !args.Contains(name))
        continue;
    Console.WriteLine($"\n{name}");
    print();
}
