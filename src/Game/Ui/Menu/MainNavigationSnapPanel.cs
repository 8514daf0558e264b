using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The first panel of the menu: who plays, and the modes in a carousel that keeps its place.</summary>
public sealed class MainNavigationSnapPanel : Panel
{
    const string SelectedKey = "mainnavsnappanelid";
    const float Edge = 24;
    const float ColumnWidth = 350;

    /// <summary>The room for the names of the modes.</summary>
    const float FootHeight = 60;

    /// <summary>Half the distance of two cards.</summary>
    const float Aside = 6;
    readonly List<Mode> shown = [.. ModeStart.Modes.Where(static mode => mode.IsThere)];
    MenuHeader header = null!;

    /// <summary>The part of the panel in which one sees the sea.</summary>
    Element water = null!;
    PagedView carousel = null!;
    PageNames modes = null!;
    NormalButton buttonContinueMatch = null!;

    /// <summary>
    /// The <see cref="Mode.View"/> that was last in the middle. Whoever has not looked around yet finds what he can play now.
    /// </summary>
    public static int SelectedMainSnapPanelId
    {
        get => PlayerPrefsWrapper.GetInt(SelectedKey, BAASManager.IsAvailable ? 0 : ModeStart.Of(GameType.SinglePlayer).View);
        set => PlayerPrefsWrapper.SetInt(SelectedKey, value);
    }

    /// <summary>With low display settings the menu consists of plain pages instead.</summary>
    public static bool MainNavigationUsesSnapPanels => !Options.IsLowDisplaySettings;

    /// <summary>Raised with the number of the view that has come to the middle.</summary>
    public event Action<int>? OnViewChanged;

    public void SetViewOnViewId(string id)
    {
        if (shown.Find(mode => mode.Id == id) is { } called)
            Show(called.View, glide: true);
    }

    /// <summary>Shows a newcomer that there are other modes than the one he has played.</summary>
    public void ShowHowToTurn() => SwipeArrow.Show(carousel);

    public override void PopIn(Action? callback = null)
    {
        MainNavBar.Show();
        FleetRepresentator.ShowFleet(true);
        header.Refresh();
        buttonContinueMatch.Owner.Active = GSMSinglePlayer.HasSnapshot();
        Arrange();
        base.PopIn(callback);
        SalvoEventAdDisplay.PopIn();
        Show(SelectedMainSnapPanelId, glide: false);
    }

    public override void PopOut(Action? callback = null)
    {
        SalvoEventAdDisplay.PopOut();
        base.PopOut(callback);
    }

    float CardHeight => IsLandscape ? 128 : 190;

    protected override void Build()
    {
        water = Kit.Box(Owner, "Water").Element!;
        FleetRepresentator.SailIn(water);
        header = MenuHeader.Make(Owner, IsLandscape);
        carousel = Kit.Pages(Owner);
        // A wide screen has something beside the carousel that its cards must not cover.
        if (IsLandscape)
            carousel.Owner.Add(new Mask());
        carousel.PageChanged += OnSelectionChanged;
        shown.ForEach(AddMode);
        modes = Kit.Box(Owner, "Modes").Add(new PageNames { View = carousel, Names = shown.ConvertAll(static mode => Texts.Of(mode.Name)) });
        buttonContinueMatch = Kit.SecondaryButton(Owner, "CONTINUE MATCH", ContinueMatch);
        // The carousel takes the finger wherever it reaches, so what follows stands on it.
        Balances.Make(Owner, IsLandscape);
        var top = IsLandscape ? Edge + MenuHeader.Height + Look.Margin : Balances.Bottom;
        QMStart.Make(Owner);
        SalvoEventAdDisplay.Make(Owner, banner => banner.Place(
            new(0, 1), new(IsLandscape ? 0 : 1, 1), new(0, 1), new(Edge, -top),
            new(IsLandscape ? ColumnWidth : -2 * Edge, SalvoEventAdDisplay.Height)));
    }

    /// <summary>The sea shows wherever nothing else stands.</summary>
    void Arrange()
    {
        var headerPlace = header.Owner.Element!;
        var continuePlace = buttonContinueMatch.Owner.Element!;
        if (IsLandscape)
        {
            const float left = ColumnWidth + (2 * Edge);
            headerPlace.Place(new(0, 1), new(0, 1), new(0, 1), new(Edge, -Edge), new(ColumnWidth, MenuHeader.Height));
            continuePlace.Place(default, default, default, new(Edge, Edge), new(ColumnWidth, Look.ButtonHeight));
            carousel.Owner.Element!.Fill(left - Aside, FootHeight, Edge - Aside, Edge);
            modes.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new((left - Edge) / 2, 4), new(-left - Edge, Look.TouchHeight));
            water.Fill(left, FootHeight + CardHeight, Edge, Look.Margin + Look.ButtonHeight);
            return;
        }
        // Without a match to continue, the modes take its place.
        var bottom = buttonContinueMatch.Owner.Active ? Edge + Look.ButtonHeight : 0;
        headerPlace.Place(new(0, 1), Vector2.One, new(0.5f, 1), new(0, -Edge), new(-2 * Edge, MenuHeader.Height));
        continuePlace.Place(default, new(1, 0), new(0.5f, 0), new(0, Edge), new(-2 * Edge, Look.ButtonHeight));
        modes.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, bottom + 4), new(0, Look.TouchHeight));
        carousel.Owner.Element!.Fill(Edge - Aside, bottom + FootHeight, Edge - Aside, MenuHeader.Height + (2 * Edge));
        water.Fill(Edge, bottom + FootHeight + CardHeight + Look.Margin, Edge, Balances.Bottom);
    }

    void AddMode(Mode mode)
    {
        var view = Kit.Box(carousel.Content!.Owner, mode.Name);
        var card = Kit.Tray(view);
        card.Element!.Place(default, new(1, 0), new(0.5f, 0), default, new(-2 * Aside, CardHeight));
        var mayAdjust = mode.Adjust is not null && mode.MayAdjust();
        var more = mayAdjust ? mode.Adjust : mode.Explain;
        var texts = Kit.Column(card, "Texts", 2);
        texts.Get<Column>()!.Align = new(IsLandscape ? 0 : 0.5f, 0.5f);
        var button = Kit.PrimaryButton(card, "PLAY", mode.Begin).Owner.Element!;
        if (IsLandscape)
        {
            texts.Element!.Fill(20, 4, more is null ? 182 : 248, 4);
            button.Place(new(1, 0.5f), new(1, 0.5f), new(1, 0.5f), new(-20, 0), new(150, Look.PrimaryHeight));
        }
        else
        {
            texts.Element!.Fill(20, 96, 20, mode.Inform is null ? 12 : 0);
            button.Place(new(0.5f, 0), new(0.5f, 0), new(0.5f, 0), new(0, 16), new(320, Look.PrimaryHeight));
        }
        if (more is not null)
        {
            var help = Kit.SquareButton(card, mayAdjust ? Icon.Settings : Icon.Help, more, mayAdjust ? "Adjust" : "Explain").Owner.Element!;
            if (IsLandscape)
                help.Place(new(1, 0.5f), new(1, 0.5f), new(1, 0.5f), new(-182, 0), new(Look.TouchHeight));
            else
                help.Place(Vector2.One, Vector2.One, Vector2.One, new(-Look.Gap), new(Look.TouchHeight));
        }
        var align = IsLandscape ? TextAlign.Left : TextAlign.Center;
        Kit.Headline(texts, mode.Name, align: align).Wraps = false;
        Kit.Text(texts, mode.Note, align: align);
        if (mode.Inform is { } inform)
        {
            // Beside the button there is no room for two facts in a line.
            var facts = IsLandscape ? Kit.Column(texts, "Today", 0) : Kit.Row(texts, "Today", spacing: Look.Margin);
            facts.Get<Row>()?.Align = new(0.5f);
            inform(facts);
        }
    }

    void Show(int view, bool glide) => carousel.Show(Math.Max(0, shown.FindIndex(mode => mode.View == view)) + 1, glide);

    void OnSelectionChanged(int page, int old)
    {
        SelectedMainSnapPanelId = shown[page - 1].View;
        OnViewChanged?.Invoke(SelectedMainSnapPanelId);
    }

    /// <summary>A match that turns out to be damaged is offered only once.</summary>
    void ContinueMatch()
    {
        GameSetup.Continue();
        buttonContinueMatch.Owner.Active = GSMSinglePlayer.HasSnapshot();
        Arrange();
    }
}
