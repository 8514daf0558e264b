using System.Numerics;

namespace Brinewake.Engine.Tests;

public sealed class LayoutTests : SceneTest
{
    readonly SceneObject root;

    public LayoutTests()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add(new Canvas());
        root = new SceneObject("Root", canvas);
        root.Add(new Element()).Size = new Vector2(300, 200);
    }

    Element Child(string name, float width, float height, LayoutItem? item = null)
    {
        var child = new SceneObject(name, root);
        if (item is not null)
            child.Add(item);
        var element = child.Add(new Element());
        element.Size = new Vector2(width, height);
        return element;
    }

    /// <summary>Stands in a part of the row, which may have as much room as any other.</summary>
    Label Title(EvenTitles titles, string text, float margin)
    {
        var place = Child(text, 0, 30, new LayoutItem { PreferredWidth = 0, FlexibleWidth = 1 });
        var label = new SceneObject("Title", place.Owner)
            .Add(new Label { Text = text, Style = new(Font.Regular, 30), Overflow = TextOverflow.Shrink, Wraps = false });
        label.Owner.GetOrAdd<Element>().Fill();
        titles.Add(label, place, margin);
        return label;
    }

    static Area In(Element element)
    {
        var corner = element.LocalPosition + new Vector3(element.Area.Min, 0);
        return new Area(MathF.Round(corner.X + 150), MathF.Round(corner.Y + 100), MathF.Round(element.Width), MathF.Round(element.Height));
    }

    [Theory]
    [InlineData(1280, 720, 1067, 600)]
    [InlineData(3440, 1440, 1433, 600)]
    [InlineData(768, 1024, 800, 1067)]
    [InlineData(360, 360, 1067, 1067)]
    public void A_canvas_has_room_for_whatever_suits_a_usual_window(int width, int height, int unitsWide, int unitsHigh)
    {
        Host.Screen.Resize(width, height);
        var size = root.Parent!.Element!.Size;
        Assert.Equal((unitsWide, unitsHigh), (MathF.Round(size.X), MathF.Round(size.Y)));
    }

    [Fact]
    public void Anchors_keep_position_and_offset()
    {
        var element = Child("A", 50, 50);
        element.Fill(10, 20, 30, 40);
        Assert.Equal(new Area(10, 20, 260, 140), In(element));
        var before = (element.Position, element.SizeDelta);
        element.AnchorMax = new Vector2(0.5f, 1);
        Assert.Equal(before, (element.Position, element.SizeDelta));
        Assert.Equal(110, element.Width);
    }

    [Fact]
    public void A_row_shares_the_room_and_skips_who_is_switched_off()
    {
        root.Add(new Row { Spacing = 10, Padding = new Vector4(5, 5, 5, 5) });
        var fixedOne = Child("Fixed", 60, 30);
        var off = Child("Off", 500, 30);
        var wide = Child("Wide", 10, 30, new LayoutItem { FlexibleWidth = 1 });
        off.Owner.Active = false;
        Step();
        Assert.Equal(new Area(5, 5, 60, 190), In(fixedOne));
        Assert.Equal(new Area(75, 5, 220, 190), In(wide));
    }

    [Theory]
    [InlineData("Our e-mail", 6, false)]
    [InlineData("A well-known", 7, true)]
    public void A_line_ends_behind_a_hyphen_but_not_behind_a_single_letter(string text, int behind, bool breaks)
    {
        var label = Child("Text", 66, 100).Owner.Add(new Label { Text = text });
        Assert.Equal(breaks, label.CaretAt(behind) == 0);
    }

    [Fact]
    public void Balanced_lines_leave_no_last_word_alone()
    {
        const string text = "Click the ship to turn it";
        var label = Child("Text", 100, 100).Owner.Add(new Label { Text = text });
        label.Owner.Element!.Size = new Vector2(label.PreferredWidth - 1, 100);
        Assert.Equal(0, label.CaretAt(text.IndexOf("it", StringComparison.Ordinal)));
        label.IsBalanced = true;
        Assert.Equal(0, label.CaretAt(text.IndexOf("to", StringComparison.Ordinal)));
    }

    /// <summary>A narrow space makes another kit lay out the lines.</summary>
    [Theory]
    [InlineData("Plans\n7475")]
    [InlineData("Plans\n7\u202f475")]
    public void A_centred_line_stands_in_the_middle(string text)
    {
        var label = Child("Text", 200, 100).Owner.Add(new Label { Text = text, Align = TextAlign.Center });
        Assert.Equal(200, label.CaretAt(text.IndexOf('\n') + 1) + label.CaretAt(text.Length), 0.5f);
    }

    [Fact]
    public void A_text_that_may_shrink_does_so_before_a_word_breaks()
    {
        var label = Child("Text", 80, 100).Owner.Add(new Label { Text = "Emblems", Overflow = TextOverflow.Shrink });
        Assert.Equal(1, label.Fitness);
        label.Text = "Patrouillenboot";
        Assert.InRange(label.Fitness, 0.4f, 0.8f);
    }

    [Theory]
    [InlineData("Challenge", "No", true)]
    [InlineData("Challenge somebody nearby", "Leave this tournament", false)]
    public void Titles_beside_each_other_share_their_room_and_have_one_size(string left, string right, bool fits)
    {
        root.Add(new Row());
        var titles = root.Add(new EvenTitles());
        var labels = new[] { Title(titles, left, 0), Title(titles, right, 0) };
        Step();
        Assert.Equal(fits, labels[0].Fitness == 1);
        Assert.Equal(labels[0].Fitness, labels[1].Fitness);
        labels[0].Text = "Yes";
        labels[1].Text = "To all my friends";
        Step();
        Assert.Equal((1, 1), (labels[0].Fitness, labels[1].Fitness));
    }

    [Fact]
    public void Titles_shrink_alike_when_a_sign_takes_room_from_one_of_them()
    {
        root.Add(new Row());
        var titles = root.Add(new EvenTitles());
        var (plain, signed) = (Title(titles, "Add to my fleet", 10), Title(titles, "Give the crew more experience", 60));
        Step();
        Assert.InRange(RoomOf(plain, 10), 0.1f, 0.9f);
        Assert.Equal(RoomOf(plain, 10), RoomOf(signed, 60), 0.01f);

        static float RoomOf(Label title, float margin) => (title.Owner.Element!.Width - margin) / title.PreferredWidth;
    }

    [Theory]
    [InlineData("wait 20\u00a0s", "WAIT 20\u00a0s")]
    [InlineData("2h 5m left", "2h 5m LEFT")]
    [InlineData("4 of 5", "4 OF 5")]
    [InlineData("3\u00a0turns", "3\u00a0TURNS")]
    [InlineData("groß", "GROẞ")]
    public void Capitals_leave_nothing_small_but_the_unit_of_a_figure(string text, string shown)
    {
        var style = new TextStyle(Font.Regular, 20);
        var (raised, written) = (new Label { Text = text, Style = style with { Capitals = true } }, new Label { Text = shown, Style = style });
        Child("Raised", 0, 0).Owner.Add(raised);
        Child("Written", 0, 0).Owner.Add(written);
        Assert.Equal(written.PreferredWidth, raised.PreferredWidth);
    }

    [Fact]
    public void A_column_grows_with_its_texts_and_a_grid_wraps()
    {
        root.Add(new Column { Spacing = 4 });
        root.Add(new SizeFitter());
        var label = Child("Text", 10, 10).Owner.Add(new Label { Text = "Short" });
        Child("Below", 10, 40);
        Step();
        var before = root.Element!.Height;
        label.Text = "A text that is so long that it cannot stand on a single line of this narrow column";
        Step();
        Assert.True(root.Element.Height > before + 20);

        var grid = Child("Grid", 300, 200);
        grid.Owner.Add(new GridLayout { CellSize = new Vector2(100, 20), Spacing = new Vector2(10, 5), Columns = 2 });
        var cells = Enumerable.Range(0, 3).Select(_ => new SceneObject("Cell", grid.Owner).Add(new Element())).ToArray();
        grid.LayOut();
        Assert.Equal(cells[0].LocalPosition.X, cells[2].LocalPosition.X);
        Assert.Equal(25, cells[0].LocalPosition.Y - cells[2].LocalPosition.Y, 0.01f);
        Assert.Equal(110, cells[1].LocalPosition.X - cells[0].LocalPosition.X, 0.01f);
    }

    [Fact]
    public void What_had_to_shrink_gets_its_own_size_back()
    {
        root.Add(new Row { Align = new Vector2(0, 1) });
        var icon = Child("Icon", 60, 30);
        var text = Child("Text", 10, 30, new LayoutItem { PreferredWidth = 100, FlexibleWidth = 1 });
        Step();
        Assert.Equal((60, 240), (icon.Width, text.Width));
        root.Element!.Width = 120;
        Step();
        Assert.Equal((60, 60), (icon.Width, text.Width));
        root.Element.Width = 300;
        Step();
        Assert.Equal((60, 240), (icon.Width, text.Width));
        icon.Width = 90;
        Step();
        Assert.Equal((90, 210), (icon.Width, text.Width));
    }

    [Fact]
    public void Groups_are_arranged_once_when_something_changes_and_not_when_they_only_move()
    {
        var column = root.Add(new Column());
        var inner = Child("Inner", 300, 50);
        inner.Owner.Add(new Row());
        var counter = new SceneObject("Counter", inner.Owner);
        counter.Add(new Element());
        var counted = counter.Add(new CountingArranger());
        Step();
        counted.Count = 0;
        column.Spacing = 10;
        inner.Height = 60;
        Step();
        Assert.Equal(1, counted.Count);
        root.Element!.Position = new Vector2(40, 0);
        Step();
        Assert.Equal(1, counted.Count);
    }

    [Fact]
    public void A_text_that_changes_moves_only_those_who_feel_it()
    {
        root.Add(new Column());
        var (clock, first) = AddRow("First");
        var (_, second) = AddRow("Second");
        Step();
        (first.Count, second.Count) = (0, 0);
        clock.Text = "10:00";
        Step();
        Assert.Equal((1, 0), (first.Count, second.Count));
        Assert.Equal(300 - clock.PreferredWidth, clock.Owner.Parent!.Children[0].Element!.Width);
        clock.Text = "Two\nlines";
        Step();
        Assert.Equal((2, 1), (first.Count, second.Count));

        (Label Clock, CountingArranger Counter) AddRow(string name)
        {
            var row = Child(name, 300, 30).Owner;
            row.Add(new Row());
            var rest = new SceneObject("Rest", row);
            rest.Add(new LayoutItem { PreferredWidth = 0, PreferredHeight = 0, FlexibleWidth = 1 });
            rest.Add(new Element());
            var label = new SceneObject("Clock", row).Add(new Label { Text = "9:59" });
            label.Owner.Add(new Element());
            return (label, rest.Add(new CountingArranger()));
        }
    }

    /// <summary>What was arranged only as far as it was felt stands as if everything had been arranged anew.</summary>
    [Fact]
    public void Whatever_changes_all_stand_where_a_whole_arrangement_puts_them()
    {
        var chance = new Random(7);
        root.Add(new Column { Spacing = 3 });
        var all = new List<SceneObject>();
        Grow(root, depth: 0);
        Step();
        for (var change = 0; change < 400; change++)
        {
            var part = all[chance.Next(all.Count)];
            if (part.Get<Label>() is { } label)
                label.Text = string.Join(' ', Enumerable.Repeat("word", chance.Next(1, 9)));
            else if (part.Get<LinearLayout>() is { } group && chance.Next(2) == 0)
                group.Spacing = chance.Next(12);
            else if (chance.Next(3) == 0)
                part.GetOrAdd<LayoutItem>().FlexibleWidth = chance.Next(3);
            else
                part.Active = !part.Active;
            Step();
            var seen = Places();
            root.Element!.LayOut();
            Assert.Equal(Places(), seen);
        }

        List<Area> Places() => [.. all.Where(static part => part.ActiveInTree).Select(static part => In(part.Element!))];

        void Grow(SceneObject parent, int depth)
        {
            for (var i = 0; i < 4; i++)
            {
                var part = new SceneObject($"{depth}{i}", parent);
                part.Add(new Element()).Size = new Vector2(20, 10);
                all.Add(part);
                if (depth == 3 || chance.Next(3) == 0)
                {
                    part.Add(new Label { Text = "word" });
                    continue;
                }
                part.Add<LinearLayout>(
                    chance.Next(2) == 0 ? new Row { Stretches = chance.Next(2) == 0 } : new Column { Stretches = chance.Next(2) == 0 });
                Grow(part, depth + 1);
            }
        }
    }

    [Theory]
    [InlineData(3, 0, 3, 2)]
    [InlineData(0, 3, 2, 3)]
    [InlineData(0, 0, 5, 1)]
    public void A_grid_keeps_its_count_of_columns_or_of_rows(int columns, int rows, int expectedColumns, int expectedRows)
    {
        root.Add(new GridLayout { CellSize = new Vector2(50, 20), Columns = columns, Rows = rows });
        var cells = Enumerable.Range(0, 5).Select(i => Child($"{i}", 1, 1)).ToArray();
        Step();
        Assert.Equal(expectedColumns, cells.Select(static cell => cell.LocalPosition.X).Distinct().Count());
        Assert.Equal(expectedRows, cells.Select(static cell => cell.LocalPosition.Y).Distinct().Count());
    }

    sealed class CountingArranger : Arranger
    {
        public int Count { get; set; }

        protected override void Arrange(Element element) => Count++;
    }
}
