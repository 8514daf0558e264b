/*
 * Fills placeholders in the owner's label: Started walks the Replacements in order and asks Find
 * for the current figure of each type. Without a label nothing happens.
 */
using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>Puts figures into the label beside it, once, when it first shows.</summary>
public sealed class LocalizationReplacer : Component
{
    public required IReadOnlyList<(string Key, LocalizationReplacementType Type)> Replacements { get; init; }

    protected override void Started()
    {
        if (Owner.Get<Label>() is not { } label)
            return;
        foreach (var (key, type) in Replacements)
        {
            // A type for which Find has no figure leaves its key standing in the text. Otherwise
            // all occurrences of the key are replaced.
            if (Find(type) is { } value)
                label.Text = label.Text.Replace(key, value.ToString(CultureInfo.CurrentCulture), StringComparison.Ordinal);
        }
    }

    static int? Find(LocalizationReplacementType type) => type switch
    {
        LocalizationReplacementType.MaxRankedGamesCount => QuickMatchSettings.MAXRankedQMGames,
        LocalizationReplacementType.MaxQuickMatchQualificationGamesCount => QuickMatchSettings.MAXQualificationQMGames,
        LocalizationReplacementType.CurrentRankedGamesCount => QuickMatchSettings.CurrentRankedQMGames,
        _ => null,
    };
}
