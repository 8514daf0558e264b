/*
 * Lists the languages as rows sorted by their shown names, with one row marked. Init marks the
 * current language, and a click on a row moves the mark through the same SetSelectedLanguage,
 * which builds the rows anew. The choice lives only in selectedEntry until somebody reads it with
 * GetSelectedLanguageCode.
 */
using System.Globalization;

namespace Quarvel.Corvane.Interface;

/// <summary>The languages that the game speaks, one of them marked.</summary>
public sealed class LanguageListController : Component
{
    const float RowHeight = 60;
    const float LeastWidth = 220;
    readonly List<string> availableLanguages =
        [.. Localization.LanguageCodes.OrderBy(Localization.NameOf, StringComparer.InvariantCulture)];
    string? selectedEntry;

    public RowList List { get; private set; } = null!;

    /// <summary>Marks the language that holds.</summary>
    public void Init() => SetSelectedLanguage(Localization.Current.LanguageCode);

    /// <summary>Moves the mark. Nothing changes yet.</summary>
    public void SetSelectedLanguage(string code)
    {
        // Must be set before the rows are built, since BuildRow compares each code with it to find
        // the marked one.
        selectedEntry = code;
        List.Clear();
        List.Add(availableLanguages, BuildRow, RowHeight);
    }

    /// <summary>
    /// Before anything is marked this falls back to the language in use.
    /// </summary>
    public string GetSelectedLanguageCode() => selectedEntry ?? Localization.Current.LanguageCode;

    protected override void Created()
    {
        Owner.Add(new Column());
        List = Kit.Rows(Owner, cellWidth: LeastWidth);
    }

    void BuildRow(SceneObject row, string code)
    {
        Kit.DressEntry(row);
        row.Name = code;
        Kit.Choose(row, code == selectedEntry);
        Kit.Picture(row, QVHelper.GetCountryFlag(QVHelper.GetCountryOfLanguage(CultureInfo.GetCultureInfo(code))), 36, 24, "Flag");
        Kit.Entry(row, text: Localization.NameOf(code), name: "Name").Sized(share: 1);
        row.Add(new Button()).Clicked += () => SetSelectedLanguage(code);
    }
}
