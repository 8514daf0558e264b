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
        Assert.Equal(1 + CrewList.Names.Length, list.Rows.Count);
        Tap(list.Rows[1].Find("Hail")!);
        Assert.Equal("Ida", list.Hailed);
        list.Reset();
        Assert.Equal("Heading", Assert.Single(list.Rows).Name);
    }

    [Fact]
    public void A_list_brings_a_row_into_its_middle_and_goes_to_named_places()
    {
        var list = Fill();
        list.SnapTo(list.Rows[6].Element!);
        Step();
        var view = PlaceOf(list.View.Owner).Y;
        Assert.Equal(view, PlaceOf(list.Rows[6]).Y, 1f);
        list.SnapTo(list.Rows[5].Element!, animationDuration: 0.3f);
        list.SnapTo(list.Rows[7].Element!, animationDuration: 0.3f);
        Step(seconds: 0.4);
        Assert.Equal(view, PlaceOf(list.Rows[7]).Y, 1f);
        list.Rows[3].Add(new ScrollViewAnchor { AnchorName = "third" });
        ScrollViewAnchor.ScrollToAnchor(list.View, "third");
        ScrollViewAnchor.ScrollToAnchor(list.View, "nowhere");
        Step();
        var top = PlaceOf(list.View.Owner).Y + (list.View.Owner.Element!.Height / 2 * 1.2f);
        Assert.Equal(top, PlaceOf(list.Rows[3]).Y + (list.Rows[3].Element!.Height / 2 * 1.2f), 1f);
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
        public IReadOnlyList<SceneObject> Rows => Content!.Children;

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
