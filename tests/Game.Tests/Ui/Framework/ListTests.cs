namespace Quarvel.Corvane.Tests.Ui.Framework;

public sealed class ListTests : GameTest
{
    public ListTests() : base(culture: "en-US") => Kit.Backdrop(Interface);

    CrewList Fill()
    {
        var holder = Kit.Box(Interface, "Crew", 420, 400);
        holder.Add(new Column());
        var list = holder.Add(new CrewList());
        list.DrawContent();
        Step();
        return list;
    }

    [Fact]
    public void Drawing_again_replaces_the_rows_and_leaves_the_heading()
    {
        var list = Fill();
        list.DrawContent();
        Assert.Equal(1 + CrewList.Names.Length, list.Shown.Count);
        Tap(list.Shown[1].Find("Hail")!);
        Assert.Equal("Ida", list.Hailed);
        list.Reset();
        Assert.Equal("Heading", Assert.Single(list.Shown).Name);
    }

    [Fact]
    public void A_list_brings_a_row_into_its_middle_and_goes_to_named_places()
    {
        var list = Fill();
        list.SnapTo(list.Shown[6].Element!);
        Step();
        var view = PlaceOf(list.View.Owner).Y;
        Assert.Equal(view, PlaceOf(list.Shown[6]).Y, 1f);
        list.SnapTo(list.Shown[5].Element!, animationDuration: 0.3f);
        list.SnapTo(list.Shown[7].Element!, animationDuration: 0.3f);
        Step(seconds: 0.4);
        Assert.Equal(view, PlaceOf(list.Shown[7]).Y, 1f);
        list.Shown[3].Add(new ScrollViewAnchor { AnchorName = "third" });
        ScrollViewAnchor.ScrollToAnchor(list.View, "third");
        ScrollViewAnchor.ScrollToAnchor(list.View, "nowhere");
        Step();
        var top = PlaceOf(list.View.Owner).Y + (list.View.Owner.Element!.Height / 2 * 1.2f);
        Assert.Equal(top, PlaceOf(list.Shown[3]).Y + (list.Shown[3].Element!.Height / 2 * 1.2f), 1f);
    }

    [Fact]
    public void Page_buttons_stop_at_the_last_page()
    {
        var window = Kit.Box(Interface, "Window", 300, 100);
        var pages = Kit.Box(window, "Pages");
        for (var i = 0; i < 3; i++)
            Kit.Box(pages, $"Page{i}");
        var view = window.Add(new PagedView { Content = pages.Element });
        var (previous, next) = (Turn(Icon.Back, PreviousNextButtonType.Previous, -250), Turn(Icon.Next, PreviousNextButtonType.Next, 250));
        Step();
        Assert.Equal((false, true), (previous.IsInteractable, next.IsInteractable));
        Tap(next.Owner);
        Step(seconds: 0.5);
        Assert.Equal((true, true), (previous.IsInteractable, next.IsInteractable));
        next.Owner.Get<PreviousNextButton>()!.SetInteractable(false);
        view.Show(3, glide: false);
        view.Show(2, glide: false);
        Assert.False(next.IsInteractable);
        next.Owner.Get<PreviousNextButton>()!.SetInteractable(true);
        Assert.True(next.IsInteractable);

        Button Turn(Icon icon, PreviousNextButtonType type, float x)
        {
            var button = Kit.SquareButton(Interface, icon);
            button.Owner.Element!.Position = new(x, 0);
            button.Owner.Add(new PreviousNextButton { View = view, ButtonType = type });
            return button;
        }
    }

    [Fact]
    public void Of_a_thousand_rows_only_those_in_view_are_made()
    {
        var rows = Kit.Rows(Kit.Box(Interface, "Crew", 420, 400));
        rows.Add(Enumerable.Range(0, 1000), static (row, i) => Kit.Text(row, text: $"Sailor {i}"), 40);
        Step();
        Assert.InRange(rows.Owner.Children.Count, 9, 11);
        var first = Find("Row0");
        Assert.Equal(PlaceOf(rows.View.Owner).Y, PlaceOf(rows.ShowRow(700)).Y, 1f);
        Step();
        Assert.False(first.Active);
        Assert.InRange(rows.Owner.Children.Count(static row => row.Active), 9, 13);
        Assert.Same(first, rows.ShowRow(0));
        Assert.True(first.ActiveInTree);

        rows.ShowRow(500);
        rows.Clear();
        rows.Add(Enumerable.Range(0, 12), static (row, i) => Kit.Text(row, text: $"Cook {i}"), 40);
        Step();
        Assert.Equal(0, rows.View.NormalizedPosition.Y, 0.01f);
        Assert.True(Find("Row11").ActiveInTree);
    }

    [Fact]
    public void Rows_are_as_high_as_their_content_and_what_one_reads_stays_in_place()
    {
        var rows = Kit.Rows(Kit.Box(Interface, "Talk", 300, 400), spacing: 0);
        rows.Add(Enumerable.Range(0, 60), static (row, i) => Kit.Text(row, text: string.Join(' ', Enumerable.Repeat("Ahoy", 10 + (i * 7 % 40)))));
        var read = rows.ShowRow(30);
        Assert.Equal(PlaceOf(rows.View.Owner).Y, PlaceOf(read).Y, 1f);
        for (var i = 0; i < 20; i++)
        {
            var before = PlaceOf(read).Y;
            rows.View.Content!.Position -= new System.Numerics.Vector2(0, 5);
            rows.Owner.Element!.RequestLayout();
            Step();
            Assert.Equal(before - (5 * 1.2f), PlaceOf(read).Y, 0.5f);
        }
        var height = rows.Owner.Element!.Height;
        read.GetInTree<Label>()!.Text = "Short";
        Step();
        Assert.True(rows.Owner.Element.Height < height - 20);
    }

    [Theory]
    [InlineData("portrait", 540, 960)]
    [InlineData("landscape", 1280, 720)]
    public void A_list_is_handsome(string picture, int width, int height)
    {
        Host.Screen.Resize(width, height);
        Fill().SnapTo(Find("Row4").Element!);
        Step();
        MatchesPicture(picture);
    }

    sealed class CrewList : ListController
    {
        public static readonly string[] Names = ["Ida", "Vale", "Otis <b>", "Marek", "Noor", "Sun", "Pilar", "Juno", "Bram", "Wren"];

        public string Hailed { get; private set; } = "";
        public ScrollView View => ScrollView!;
        public IReadOnlyList<SceneObject> Shown => Content!.Children;

        protected override void Build()
        {
            ScrollView = Kit.List(Owner);
            Kit.Caption(ScrollView.Content!.Owner, text: "Crew", name: "Heading");
            Templates = [new ObjectTemplate("Row", static row =>
            {
                row.Add(new Element());
                Kit.DressEntry(row);
                var name = Kit.Typed(row).Sized(share: 1);
                var entry = row.Add(new ListEntry { Texts = [name] });
                Kit.SquareButton(row, Icon.Chat, entry.Button1Pressed, "Hail");
            })];
        }

        public override void DrawContent()
        {
            ClearContent();
            foreach (var name in Names)
            {
                var row = AddRow(name);
                row.Owner.Name = $"Row{Array.IndexOf(Names, name)}";
                row.Texts[0].Text = name;
                row.CallbackButton1 = () => Hailed = (string)row.Data!;
            }
        }
    }
}
