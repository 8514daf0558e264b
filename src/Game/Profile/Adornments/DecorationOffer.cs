/*
 * Keeps the present offer as ready-made adornments, and remembers on the device which cycle was
 * last seen. Offered makes a first list by itself when it is asked before any message has come.
 * ProcessDecorationOffer then replaces that list with the sections of the server's message, and
 * raises Changed at the end. The state is static and shared by all who ask.
 */
namespace Quarvel.Corvane;

/// <summary>What can be bought just now. The offer changes from cycle to cycle, and the server says when the next one begins.</summary>
public static class DecorationOffer
{
    const string SeenKey = "dtNextDecoOfferCycle";
    const string Christmas = "xmas";
    static string? seasonType;
    /// <summary>
    /// Null means that nothing has been asked for or told yet. An offer without things is an empty
    /// list instead, so the first list does not come back after it.
    /// </summary>
    static List<IDecoration>? offered;

    /// <summary>Raised when another offer has come.</summary>
    public static event Action? Changed;

    public static DateTime NextCycle { get; private set; }
    public static int DaysCycle { get; private set; }

    /// <summary>The player has not been here since the offer changed.</summary>
    public static bool IsNewOfferCycle { get; private set; }
    public static bool IsChristmasSeason => seasonType == Christmas;

    /// <summary>Until the server has spoken, a few things are always for sale.</summary>
    public static IReadOnlyList<IDecoration> Offered => offered ??=
    [
        .. Rotating([2, 3, 4, 5], static id => new Frame(id)), .. Rotating([2], static id => new OuterFrame(id)),
        .. Rotating([2, 1], static id => new NamePlate(id)), .. Rotating([1001, 1002, 1003, 1004, 1005], static id => new Emblem(id)),
    ];

    public static void ProcessDecorationOffer(Record told)
    {
        told.Read("nextCycle", static value =>
        {
            NextCycle = QVHelper.UnixTimestampToDateTime(QVHelper.SafeLongCast(value));
            // The ticks of the next change serve as the name of the cycle. When they equal the
            // stored ones, the flag stays as it is; otherwise it is set, and the ticks are stored
            // at once, so the same cycle does not count as new after a restart.
            if (PlayerPrefsWrapper.GetLong(SeenKey) == NextCycle.Ticks)
                return;
            IsNewOfferCycle = true;
            PlayerPrefsWrapper.SetLong(SeenKey, NextCycle.Ticks);
        });
        told.Read("daysCycle", static value => DaysCycle = QVHelper.SafeIntCast(value));
        offered = [];
        // Each section brings its two marks along: things in "season" are seasonal and rotating,
        // those in "temporary" only rotating, and those in "permanent" neither.
        foreach (var (section, isSeason, isRotating) in ((string, bool, bool)[])[("season", true, true), ("temporary", false, true), ("permanent", false, false)])
        {
            // A section that is missing, or is not a record, adds nothing, and the others are
            // still read.
            if (told.GetValueOrDefault(section) is not Record items)
                continue;
            offered.AddRange(Read(items, isSeason, isRotating));
            items.Read("seasonType", static value => seasonType = value as string);
        }
        // Comes after the last section, so that a listener who reads Offered finds the whole new
        // list.
        Changed?.Invoke();
    }

    static IEnumerable<IDecoration> Read(Record section, bool isSeason, bool isRotating)
    {
        foreach (var (kind, make) in ((string, Func<int, IDecoration>)[])
        [
            ("Frames", static id => new Frame(id)), ("OuterFrames", static id => new OuterFrame(id)), ("NamePlates", static id => new NamePlate(id)),
            ("Emblems", static id => new Emblem(id)),
        ])
        {
            // A kind that is missing or is not a list counts as an empty one.
            foreach (var id in section.GetValueOrDefault(kind) as List<object?> ?? [])
            {
                var item = make(QVHelper.SafeIntCast(id));
                (item.IsSeasonItem, item.IsRotating) = (isSeason, isRotating);
                yield return item;
            }
        }
    }

    /// <summary>
    /// The items are made anew at each pass through the result. Offered spreads it into a list
    /// once, and so keeps the marked objects.
    /// </summary>
    static IEnumerable<IDecoration> Rotating(int[] ids, Func<int, IDecoration> make) => ids.Select(id =>
    {
        var item = make(id);
        item.IsRotating = true;
        return item;
    });
}
