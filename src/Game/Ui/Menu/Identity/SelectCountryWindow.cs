using System.Globalization;

namespace Quarvel.Corvane.Interface;

/// <summary>Lets the player choose under which flag he sails.</summary>
public sealed class SelectCountryWindow : Window<SelectCountryWindow>
{
    const float RowHeight = 52;
    const float LeastWidth = 240;
    static (string Code, string Name)[]? countries;
    RowList list = null!;

    public static void ShowWindow() => Open();

    static (string Code, string Name)[] Countries => countries ??=
        [.. FlagContent.Codes.Select(static code => (code, NameOf(code))).OrderBy(static country => country.Item2, StringComparer.CurrentCulture)];

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        Kit.Headline(body, "Windows/Choose your flag", align: TextAlign.Center);
        list = Kit.Rows(body, cellWidth: LeastWidth);
        BuildButtons(body, count: 0);
    }

    protected override void Fill()
    {
        list.Clear();
        list.Add(Countries, BuildRow, RowHeight);
    }

    void BuildRow(SceneObject row, (string Code, string Name) country)
    {
        Kit.DressEntry(row);
        row.Name = country.Code;
        Kit.Choose(row, Profile.Instance.CountryCode == country.Code);
        Kit.Picture(row, QVHelper.GetCountryFlag(country.Code), 36, 24, "Flag");
        var name = Kit.Entry(row, text: country.Name, name: "Name").Sized(share: 1);
        (name.Wraps, name.Overflow) = (false, TextOverflow.Shrink);
        row.Add(new Button()).Clicked += () =>
        {
            Profile.SetCountryFlag(country.Code);
            PlayerPrefsWrapper.Save();
            CloseWindow();
        };
    }

    /// <summary>In the player's language, as his system names it.</summary>
    static string NameOf(string code)
    {
        try
        {
            return new RegionInfo(code).NativeName is { Length: > 0 } ? new RegionInfo(code).EnglishName : code;
        }
        catch (ArgumentException)
        {
            return code;
        }
    }
}
