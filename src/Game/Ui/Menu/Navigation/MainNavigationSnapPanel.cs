using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The first panel of the menu: who plays, and all ways to play beside his fleet.</summary>
public sealed class MainNavigationSnapPanel : Panel
{
    const string SelectedKey = "mainnavsnappanelid";
    const float Edge = 24;
    const float ColumnWidth = 360;

    /// <summary>How far the dark ground of the ways to play reaches into the sea.</summary>
    const float Twilight = 150;
    readonly List<Mode> shown = [.. ModeStart.Modes.Where(static mode => mode.IsThere)];
    MenuHeader header = null!;
    WaysToPlay ways = null!;

    /// <summary>
    /// The <see cref="Mode.View"/> that was last chosen. Whoever has not looked around yet finds what he can play now.
    /// </summary>
    public static int SelectedMainSnapPanelId
    {
        get => PlayerPrefsWrapper.GetInt(SelectedKey, BAASManager.IsAvailable ? 0 : ModeStart.Of(GameType.SinglePlayer).View);
        set => PlayerPrefsWrapper.SetInt(SelectedKey, value);
    }

    /// <summary>With low display settings the menu consists of plain pages instead.</summary>
    public static bool MainNavigationUsesSnapPanels => !Options.IsLowDisplaySettings;

    public override float HeadHeight => IsLandscape ? 0 : Balances.Bottom;

    /// <summary>Raised with the number of the view that shines from now on.</summary>
    public event Action<int>? OnViewChanged;

    /// <summary>None where the stored one is not there today.</summary>
    Mode? Selected => shown.Find(static mode => mode.View == SelectedMainSnapPanelId);

    public void SetViewOnViewId(string id)
    {
        if (shown.Find(mode => mode.Id == id) is { } called)
            ways.Choose(called);
    }

    public override void PopIn(Action? callback = null)
    {
        MainNavBar.Show();
        FleetRepresentator.ShowFleet(true);
        header.Refresh();
        if (Selected is { } kept)
            ways.Choose(kept);
        ways.Refresh();
        base.PopIn(callback);
        SalvoEventAdDisplay.PopIn();
    }

    public override void PopOut(Action? callback = null)
    {
        SalvoEventAdDisplay.PopOut();
        FleetRepresentator.ShowFleet(false);
        base.PopOut(callback);
    }

    /// <summary>The fleet has all the water beside the ways to play, or above them.</summary>
    protected override void Build()
    {
        var water = Kit.Box(Owner, "Water").Element!;
        FleetRepresentator.SailIn(water);
        var dusk = Kit.Box(Owner, "Dusk").Add(new Dusk { IsWide = IsLandscape }).Owner.Element!;
        header = MenuHeader.Make(Owner, IsLandscape);
        var headerPlace = header.Owner.Element!;
        ways = Kit.Box(Owner, "Ways").Add(new WaysToPlay(shown, isBroad: !IsLandscape, Selected ?? shown[0]));
        ways.Chosen += OnSelectionChanged;
        var waysPlace = ways.Owner.Element!;
        Balances.Make(Owner, IsLandscape);
        QMStart.Make(Owner);
        if (IsLandscape)
        {
            headerPlace.Place(new(0, 1), new(0, 1), new(0, 1), new(Edge, -8), new(ColumnWidth, MenuHeader.Height));
            waysPlace.Place(default, new(0, 1), default, new(Edge, Look.Gap), new(ColumnWidth, -MenuHeader.Height - 8 - (2 * Look.Gap)));
            dusk.Place(default, new(0, 1), new(0, 0.5f), default, new(ColumnWidth + Twilight, 0));
            water.Fill(ColumnWidth + (2 * Edge), Edge, Edge, Look.Margin + Look.ButtonHeight);
        }
        else
        {
            var height = WaysToPlay.HeightOf(shown.Count);
            headerPlace.Place(new(0, 1), Vector2.One, new(0.5f, 1), new(0, -Edge), new(-2 * Edge, MenuHeader.Height));
            waysPlace.Place(default, new(1, 0), new(0.5f, 0), new(0, Look.Gap), new(-2 * Edge, height));
            dusk.Place(default, new(1, 0), new(0.5f, 0), default, new(0, height + Twilight));
            water.Fill(Edge, height + Edge, Edge, Balances.Bottom);
        }
        SalvoEventAdDisplay.Make(Owner, IsLandscape);
    }

    void OnSelectionChanged(Mode mode)
    {
        SelectedMainSnapPanelId = mode.View;
        OnViewChanged?.Invoke(mode.View);
    }
}
