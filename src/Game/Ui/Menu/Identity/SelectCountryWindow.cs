/*
 * Lists the available flags, narrows them by a search and stores the one chosen. Fill clears the
 * search and scrolls to the current flag; after that each change of the text makes Draw build the
 * rows from Found. A tap on a row and a submitted search both end in Choose, which saves the flag
 * and closes the window.
 */
using System.Globalization;

namespace Quarvel.Corvane.Interface;

/// <summary>Lets the player choose under which flag he sails.</summary>
public sealed class SelectCountryWindow : Window<SelectCountryWindow>
{
    const float RowHeight = 52;
    const float LeastWidth = 240;
    const string Nowhere = "BLANK";
    /// <summary>
    /// Named and sorted when the window object is created; searching only filters, so the order
    /// stays.
    /// </summary>
    readonly (string Code, string Name)[] countries = [.. FindCountries()];
    RowList list = null!;
    TextField search = null!;

    public static void ShowWindow() => ShowWindow(WindowPriority.None);
    public static void ShowWindow(WindowPriority priority) => Open(priority);

    /// <summary>No flag comes first, the others by their names in the player's language.</summary>
    static IEnumerable<(string Code, string Name)> FindCountries() =>
    [
        (Nowhere, NameOf(Nowhere)),
        .. Profile.GetAvailableCountries().Select(static code => (code, NameOf(code)))
            .OrderBy(static country => country.Item2, StringComparer.Create(Localization.Current.Culture, ignoreCase: false)),
    ];

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        Kit.Headline(body, "Windows/Choose your flag", align: TextAlign.Center);
        search = Kit.TextField(body, placeholder: "Windows/Search", name: "Search");
        search.Changed += _ => Draw();
        search.Submitted += _ => ChooseFound();
        list = Kit.Rows(body, cellWidth: LeastWidth);
        BuildButtons(body, count: 0);
    }

    protected override void Fill()
    {
        search.Text = "";
        Draw();
        // The search is empty here, so an index in countries is also one in the list. A code that
        // is not found gives -1, and the list then begins at the top.
        list.Begin(Math.Max(0, Array.FindIndex(countries, static country => country.Code == Profile.Instance.CountryCode)));
    }

    /// <summary>Whoever has a keyboard just types.</summary>
    protected override void OnPopInCompleted() => search.Focus();

    /// <summary>
    /// Filters anew on each use, with the text that is in the field at that moment.
    /// </summary>
    IEnumerable<(string Code, string Name)> Found => countries.Where(IsSought);

    void Draw()
    {
        // A window that turns during a search keeps room for all flags: the search may be cleared there.
        MainList = search.Text.Length == 0 ? list : null;
        list.Clear();
        list.Add(Found, BuildRow, RowHeight);
    }

    void ChooseFound()
    {
        // Without a text the first entry would be the one for no flag, so submitting does nothing
        // then. If nothing matches, the default tuple has a null Code and fails the pattern.
        if (search.Text.Length > 0 && Found.FirstOrDefault() is { Code: { } code })
            Choose(code);
    }

    void Choose(string code)
    {
        // The flag is set before the event is raised, so whoever listens already finds the new one
        // in the profile.
        Profile.SetCountryFlag(code);
        Profile.RaiseEvent_CountryFlagChanged(code);
        PlayerPrefsWrapper.Save();
        CloseWindow();
    }

    /// <summary>"Aland" finds "Åland", too.</summary>
    bool IsSought((string Code, string Name) country) => Localization.Current.Culture.CompareInfo.IndexOf(
        country.Name, search.Text, CompareOptions.IgnoreCase | CompareOptions.IgnoreNonSpace) >= 0;

    void BuildRow(SceneObject row, (string Code, string Name) country)
    {
        Kit.DressEntry(row);
        row.Name = country.Code;
        Kit.Choose(row, Profile.Instance.CountryCode == country.Code);
        Kit.Picture(row, QVHelper.GetCountryFlag(country.Code), 36, 24, "Flag");
        var name = Kit.Entry(row, text: country.Name, name: "Name").Sized(share: 1);
        (name.Wraps, name.Overflow) = (false, TextOverflow.Shrink);
        row.Add(new Button()).Clicked += () => Choose(country.Code);
    }

    /// <summary>
    /// The code becomes part of the term: no flag is looked up as Country/country_BLANK.
    /// </summary>
    static string NameOf(string code) => Texts.Of("Country/country_" + code);
}
