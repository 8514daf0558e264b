using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A ship that the player has just completed puts to sea before his eyes, and may join his fleet.</summary>
public sealed class WonShipWindow : Window<WonShipWindow, WonShipWindow.Gain>
{
    const float GrowSeconds = 1;
    const float ButtonWidth = 260;
    SceneObject content = null!;
    FoundShipView? view;

    public WonShipWindow() => ReferenceWidthLandscape = 0;

    /// <param name="before">As she stood before the last plans came.</param>
    public static void ShowWindow(Blueprint before, int amount) => Open(new Gain(before, amount), WindowPriority.Alert);

    protected override void Build()
    {
        ImageBackground = Kit.Box(Owner, "Background").Add(new Picture { Tint = Look.Ink, TakesTouches = true });
        content = Kit.Box(Owner, "Content");
        TfContent = content.Element!;
    }

    protected override void Fill(Gain request)
    {
        view.Alive()?.Owner.Destroy();
        view = null;
    }

    /// <summary>Achievements that she brings wait: they would lie over her name.</summary>
    protected override void Enabled() => Notices.HoldBack(true);

    protected override void Disabled() => Notices.HoldBack(false);

    /// <summary>She needs a window that shows, and another view when that has turned.</summary>
    protected override void Frame()
    {
        base.Frame();
        if (view?.IsWide == Host.Current.Screen.IsLandscape)
            return;
        view.Alive()?.Owner.Destroy();
        view = Kit.Box(content, "Ship").Add(new FoundShipView { IsWide = Host.Current.Screen.IsLandscape });
        var size = new Vector2((2 * ButtonWidth) + Look.Gap, Look.PrimaryHeight);
        view.Actions.Element!.Place(new(0.5f, 0), new(0.5f, 0), new(0.5f, 0), new(0, Look.Margin), size);
        Kit.SecondaryButton(view.Actions, "Windows/Continue", OnButtonClose, name: "Close");
        Kit.PrimaryButton(view.Actions, "ADD TO FLEET", Equip, name: "Equip");
        var find = new ShipFind(Asked.Before);
        find.Add(Asked.Amount);
        view.Begin(find);
        view.Grow(GrowSeconds);
    }

    void Equip()
    {
        var ship = view!.Find!.Owned;
        CloseWindow();
        EquipShipWindow.ShowWindow(ship, WindowPriority.Alert);
    }

    public sealed record Gain(Blueprint Before, int Amount);
}
