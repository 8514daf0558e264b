namespace Quarvel.Corvane;

/// <summary>
/// Puts figures into the label beside it, and into each text that the label gets later. Nothing in the game calls it; <see cref="Texts.Of"/> does
/// this where the text is set.
/// </summary>
public sealed class LocalizationReplacer : Component
{
    Label? label;
    string? replaced;

    public required IReadOnlyList<(string Key, LocalizationReplacementType Type)> Replacements { get; init; }

    protected override void Started() => label = Owner.Get<Label>();

    protected override void LateFrame()
    {
        if (label == null || ReferenceEquals(label.Text, replaced))
            return;
        foreach (var (key, type) in Replacements)
        {
            if (Find(type) is { } value)
                label.Text = label.Text.Replace(key, Figures.Write(value), StringComparison.Ordinal);
        }
        replaced = label.Text;
    }

    static int? Find(LocalizationReplacementType type) => type switch
    {
        LocalizationReplacementType.MaxRankedGamesCount => QuickMatchSettings.MAXRankedQMGames,
        LocalizationReplacementType.MaxQuickMatchQualificationGamesCount => QuickMatchSettings.MAXQualificationQMGames,
        LocalizationReplacementType.CurrentRankedGamesCount => QuickMatchSettings.CurrentRankedQMGames,
        _ => null,
    };
}
