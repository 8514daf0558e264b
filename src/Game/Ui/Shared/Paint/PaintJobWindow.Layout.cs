using System.Numerics;

namespace Quarvel.Corvane.Interface;

public sealed partial class PaintJobWindow
{
    const float FootHeight = 470;
    const float ActionsWidth = 316;

    /// <summary>A mast may stand between the names and the balance.</summary>
    const float HeadHeight = 50;
    SceneObject screen = null!;
    SceneObject header = null!;
    SceneObject foot = null!;
    SceneObject filters = null!;
    SceneObject actions = null!;
    SceneObject balance = null!;
    SceneObject space = null!;
    Picture imageFlag = null!;
    Label textNation = null!;

    public PaintJobWindow() => ReferenceWidthLandscape = 0;

    protected override void Build()
    {
        ImageBackground = Kit.Box(Owner, "Background").Add(new Picture { Tint = Look.Ink, TakesTouches = true });
        var content = Kit.Box(Owner, "Content");
        TfContent = content.Element!;
        modelView = Kit.Box(content, "Ship").Add(new ModelView { IsTurnedByHand = true });
        Kit.Box(content, "Shade").Add(new NightShade());
        screen = Kit.Box(content, "Screen");
        screen.Add(new Column { Padding = Look.CardPadding, Spacing = Look.Gap });
        header = Kit.Row(screen, "Header", Look.ButtonHeight, Look.Margin);
        Kit.SquareButton(header, Icon.Back, OnButtonClose);
        var names = Kit.Column(header, "Names", 0).Sized(0, share: 1);
        names.Get<Column>()!.Align = new Vector2(0, 0.5f);
        textHeadline = Kit.Headline(names, text: "", name: "Name");
        (textHeadline.Wraps, textHeadline.Overflow) = (false, TextOverflow.Shrink);
        var nation = Kit.Row(names, "Nation", 18, 6);
        imageFlag = Kit.Picture(nation, null, 27, 18, "Flag");
        textNation = Kit.Note(nation, text: "", name: "Name").Sized(0, share: 1);
        textNation.Wraps = false;
        balance = Kit.Row(header, "Balance");
        CurrencyDisplay.Add(balance, new FreeBlueprintsDisplay());
        warningForcedBlueprintLook = Kit.Note(screen, "Windows/Ships show no paint now: the settings say so.");
        warningForcedBlueprintLook.Tint = Look.Warning;
        space = Kit.Space(screen);
        BuildFilters();
        foot = Kit.Box(screen, "Foot");
        foot.Add(new Column { Spacing = Look.Gap });
        foot.Add(new Row { Spacing = Look.Margin, Align = Vector2.Zero, On = false });
        listController = Kit.Box(foot, "List").Add(new PaintJobListController());
        listController.OnPaintJobChanged += OnPaintJobChanged;
        listController.OnPaintJobTouched += modelView.PreparePaintJob;
        BuildActions();
        screen.Add(new TwoLayouts { Portrait = () => Turn(false), Landscape = () => Turn(true) });
    }

    void BuildFilters()
    {
        filters = Kit.Row(screen, "Filters", Look.TouchHeight, 8);
        AddFilter("Windows/Plain", PaintJobFilterType.UniColor);
        AddFilter("Windows/Lined", PaintJobFilterType.BiColor);
        AddFilter("Windows/Special", PaintJobFilterType.Special);
        Add("Windows/Mine only", static () => PaintJobFilter.ShowsOnlyOwned = !PaintJobFilter.ShowsOnlyOwned, static () => PaintJobFilter.ShowsOnlyOwned);

        void AddFilter(string term, PaintJobFilterType kind) => Add(term, () => PaintJobFilter.Toggle(kind), () => PaintJobFilter.HasFilter(kind));

        void Add(string term, Action toggle, Func<bool> isOn)
        {
            var button = Kit.SecondaryButton(filters, term).Sized(116, Look.TouchHeight);
            button.Title!.Style = Look.Control with { Size = 18 };
            button.Clicked += () =>
            {
                toggle();
                Show();
                FillList(keepsPlace: true);
            };
            Show();

            void Show() =>
                (button.ImageBackground!.Tint, button.Title.Tint) = isOn() ? (Rgba.White, Look.Text) : (Rgba.White.WithAlpha(0.2f), Look.Quiet);
        }
    }

    void BuildActions()
    {
        actions = Kit.Column(foot, "Actions", 6);
        actions.Get<Column>()!.Align = Vector2.Zero;
        var names = Kit.Row(actions, "Names", 26);
        textPaintId = Kit.Caption(names, text: "", name: "Id").Sized(0, share: 1);
        textCount = Kit.Caption(names, text: "", name: "Count");
        (textPaintId.Wraps, textPaintId.Tint, textCount.Wraps, textCount.Tint) = (false, Look.Text, false, Look.Quiet);
        buttonPurchasePaintJob = Kit.Column(actions, "Purchase").Add(new PurchasePaintJobButton());
        buttonPurchasePaintJob.Clicked += OnButtonPurchase;
        buttonPaintFleet = Kit.SecondaryButton(actions, "Windows/Paint the whole fleet", OnButtonPaintFleet, name: "PaintFleet");
        textMissing = Kit.Note(actions, text: "", name: "Missing");
        textMissing.Tint = Look.Warning;
    }

    /// <summary>The ship keeps the middle of the screen; on a wide one its paints are a strip below it.</summary>
    void Turn(bool isWide)
    {
        (foot.Get<Column>()!.On, foot.Get<Row>()!.On) = (!isWide, isWide);
        filters.SetParent(isWide ? header : screen);
        filters.SiblingIndex = isWide ? header.Children.Count - 2 : space.SiblingIndex + 1;
        var (list, side) = (listController.Owner.GetOrAdd<LayoutItem>(), actions.GetOrAdd<LayoutItem>());
        (list.PreferredWidth, list.FlexibleWidth, list.PreferredHeight, list.FlexibleHeight) = (0, 1, 0, 1);
        side.PreferredWidth = side.MinWidth = isWide ? ActionsWidth : null;
        var height = isWide ? PaintJobListController.StripHeight : FootHeight;
        foot.Sized(height: height);
        modelView.Covered = new Vector4(0, height + (isWide ? Look.Margin : Look.TouchHeight + Look.Margin + Look.Gap), 0, HeadHeight);
        listController.Turn(isWide);
    }
}
