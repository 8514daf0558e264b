namespace Quarvel.Corvane;

/// <summary>Advice for those who wait.</summary>
public static class Hints
{
    public static readonly IReadOnlyList<string> GeneralHelp =
    [
        "help_1", "help_3", "help_5", "help_7", "help_8", "help_9", "help_10", "help_11", "help_12", "help_13", "help_14", "help_15", "help_16",
        "help_17", "help_18", "help_19",
    ];

    public static string GetRandomHelp() => Texts.Of("Social/" + Host.Current.Chance.Pick(GeneralHelp));
}
