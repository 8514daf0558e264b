using System.Numerics;

namespace Quarvel.Corvane.Tests.Content;

public sealed class SignTests : GameTest
{
    public SignTests() : base(800, 600) { }

    [Fact]
    public void Every_country_has_a_flag()
    {
        var blank = QVHelper.GetCountryFlag("??");
        foreach (var code in Enum.GetNames<CountryCode>().Where(static code => code != "BLANK"))
        {
            Assert.NotSame(blank, QVHelper.GetCountryFlag(code));
            Assert.NotEmpty(QVHelper.GetCountryName(code));
        }
        Assert.Same(QVHelper.GetCountryFlag("GB"), QVHelper.GetLanguageFlag("en-uk"));
        Assert.Same(QVHelper.GetCountryFlag("DE"), QVHelper.GetLanguageFlag("de"));
        Assert.Empty(Said);
    }

    [Fact]
    public void Flags_can_be_told_apart()
    {
        Hang(Enum.GetNames<CountryCode>().Select(QVHelper.GetCountryFlag), new Vector2(30, 20), columns: 22, spacing: 4);
        MatchesPicture("flags");
    }

    [Fact]
    public void Every_icon_is_drawn()
    {
        foreach (var icon in Enum.GetValues<Icon>())
            Assert.NotNull(Host.Assets.Load<Image>($"Icon/{icon}"));
        ExpectError("no sign for 999");
        Kit.Sign(Interface, (Icon)999);
    }

    [Fact]
    public void Ranks_wear_their_signs()
    {
        Hang(Enumerable.Range(1, RuleSetSettings.MaxTotalRank).Select(QVHelper.GetRankIcon), new Vector2(84), columns: 8);
        MatchesPicture("ranks");
    }

    [Fact]
    public void Medals_can_be_told_apart()
    {
        Hang(Medal.SortedMedals.Select(Medal.GetSprite), new Vector2(60, 90), columns: 11);
        MatchesPicture("medals");
    }

    [Fact]
    public void Honor_shows_in_sign_and_colour()
    {
        var column = Kit.Column(Interface);
        column.Element!.Fill(20, 20, 20, 20);
        foreach (var state in Enum.GetValues<HonorState>().OrderDescending())
        {
            var row = Kit.Row(column, height: 90);
            Honor.SetHonorStateIcon(state, Kit.Picture(row, null, 84, 84));
            Honor.SetHonorStateLocalization(state, Kit.Headline(row));
            Kit.Text(row, text: Honor.GetLocalizedEvaluationCurrentHonor(state));
        }
        Step(2);
        MatchesPicture("honor");
    }

    void Hang(IEnumerable<Image?> signs, Vector2 size, int columns, float spacing = 10)
    {
        var wall = new SceneObject("Signs", Interface);
        wall.Add(new Element()).Fill(20, 20, 20, 20);
        wall.Add(new GridLayout { CellSize = size, Spacing = new Vector2(spacing), Columns = columns });
        foreach (var image in signs)
        {
            var sign = new SceneObject("Sign", wall);
            sign.Add(new Element());
            sign.Add(new Picture { Image = image });
        }
        Step(2);
    }
}
