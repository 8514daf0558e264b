using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>What a newcomer sees first: the sea, the game's name, a ship, and the question whether he wants to be shown how to play.</summary>
public sealed class WelcomeWindow : Window<WelcomeWindow, WelcomeWindow.Answers>
{
    const float TitleSize = 130;
    const float FootHeight = 190;
    const float WidestFoot = 560;

    /// <summary>Title and question may lie over the water around the ship, so that she can be large.</summary>
    const float Overlap = 110;
    ModelView ship = null!;

    public WelcomeWindow() => ReferenceWidthLandscape = 0;

    /// <summary>Only an answer closes it.</summary>
    public static void ShowWindow(Action yes, Action no)
    {
        Instance.DisableBackgroundClosing();
        Open(new Answers(yes, no));
    }

    protected override void Build()
    {
        ImageBackground = Kit.Box(Owner, "Background").Add(new Picture { Tint = Look.Ink, TakesTouches = true });
        var content = Kit.Box(Owner, "Content");
        TfContent = content.Element!;
        ship = Kit.Box(content, "Ship").Add(new ModelView { Covered = new Vector4(0, Overlap, 0, Overlap) });
        Kit.Box(content, "Shade").Add(new NightShade());
        var title = Kit.Display(content, text: "Brinewake", name: "Title");
        (title.Wraps, title.Overflow, title.Style) = (false, TextOverflow.Shrink, Look.Display with { Size = TitleSize });
        title.Owner.Element!.Place(new(0, 1), Vector2.One, new(0.5f, 1), new(0, -Look.Margin), new(-2 * Look.Margin, FootHeight - Look.Margin));
        var foot = Kit.Column(content, "Foot", Look.Margin);
        foot.Element!.Place(new(0.5f, 0), new(0.5f, 0), new(0.5f, 0), new(0, 2 * Look.Margin), new(WidestFoot, FootHeight - (2 * Look.Margin)));
        foot.Get<Column>()!.Align = new(0.5f, 0);
        Kit.Subtitle(foot, "Windows/Do you want to play the tutorial?", align: TextAlign.Center);
        BuildButtons(foot, count: 2);
    }

    protected override void Fill(Answers request)
    {
        ship.Init(new Blueprint(UnitType.Battleship, FleetType.Neutral), null);
        SetBottomButtons([new(Texts.Of("Windows/No"), request.No, isClose: true), new(Texts.Of("Windows/Yes"), request.Yes)]);
    }

    public sealed record Answers(Action Yes, Action No);
}
