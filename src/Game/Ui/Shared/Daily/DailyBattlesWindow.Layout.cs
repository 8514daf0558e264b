using System.Numerics;

namespace Quarvel.Corvane.Interface;

public sealed partial class DailyBattlesWindow
{
    const float LeastWordsWidth = 440;

    /// <summary>In the lowest windows, which have width to spare.</summary>
    const float LongWordsWidth = 580;
    const float MostWidth = 640;
    const float ChoiceHeight = 46;

    /// <summary>Up to so many times its height, a wide window has more of a ship that lies between the words.</summary>
    const float NearlySquare = 1.25f;
    float wordsWidth = LeastWordsWidth;
    ModelView modelView = null!;
    Sparks sparks = null!;
    SceneObject words = null!;
    SceneObject head = null!;
    SceneObject gap = null!;
    SceneObject foot = null!;
    Label textTitle = null!;
    Label textDescription = null!;
    Picture imageFlag = null!;
    Label textShip = null!;
    SceneObject shipName = null!;
    SceneObject choice = null!;
    DailyBattlesMarks marks = null!;
    Label textTime = null!;
    NormalButton buttonClaim = null!;
    NormalButton buttonEquip = null!;
    NormalButton buttonVideo = null!;
    SceneObject hideOption = null!;
    CheckSliderButton sliderHide = null!;

    public override void Init() => TfContent.Fill();

    protected override void Build()
    {
        ImageBackground = Kit.Box(Owner, "Background").Add(new Picture { Tint = Look.Ink, TakesTouches = true });
        var content = Kit.Box(Owner, "Content");
        TfContent = content.Element!;
        modelView = Kit.Box(content, "Ship").Add(new ModelView { IsTurnedByHand = true });
        var (dusk, night) = (Kit.Box(content, "Dusk"), Kit.Box(content, "Night"));
        dusk.Add(new Dusk { IsWide = true });
        night.Add(new NightShade());
        sparks = Kit.Box(content, "Sparks").Add(new Sparks { Tint = Look.Gain });
        words = Kit.Column(content, "Words");
        words.Get<Column>()!.Align = new(0.5f);
        BuildHead();
        gap = Kit.Space(words);
        gap.Get<LayoutItem>()!.FlexibleHeight = 1;
        BuildFoot();
        var close = Kit.SquareButton(content, Icon.Close, OnButtonClose, "Close").Owner.Element!;
        close.Place(Vector2.One, Vector2.One, Vector2.One, new(-Look.Margin), new(Look.ButtonHeight));
        Kit.Box(content, "Size").Add(new FollowSize(default, size => Arrange(size.X > size.Y * NearlySquare, size)));

        void Arrange(bool isWide, Vector2 size)
        {
            wordsWidth = size.X > 2 * size.Y ? LongWordsWidth : LeastWordsWidth;
            dusk.Element!.Place(default, new(0, 1), default, default, new(1.6f * wordsWidth, 0));
            (dusk.Active, night.Active, gap.Active) = (isWide, !isWide, !isWide);
            if (isWide)
                words.Element!.Place(default, new(0, 1), new(0, 0.5f), new(2 * Look.Margin, 0), new(wordsWidth, -2 * Look.Margin));
            else
            {
                var room = new Vector2(Math.Min(size.X - (2 * Look.Margin), MostWidth), -Look.ButtonHeight - (2 * Look.Margin));
                words.Element!.Place(new(0.5f, 0), new(0.5f, 1), new(0.5f, 0), new(0, Look.Margin), room);
            }
            foreach (var label in (Label[])[.. head.GetAllInTree<Label>(), textTime])
                label.Align = isWide ? TextAlign.Left : TextAlign.Center;
            shipName.Get<Row>()!.Align = new(isWide ? 0 : 0.5f, 0.5f);
            marks.Turn(isWide);
        }
    }

    void BuildHead()
    {
        head = Kit.Column(words, "Head");
        Kit.Caption(head, "Windows/Daily battles").Style = Look.Caption with { Size = 20 };
        textTitle = Kit.Display(head, text: "", name: "Title");
        textTitle.Style = Look.Display with { Size = 52 };
        textTitle.Wraps = false;
        textDescription = Kit.Text(head, text: "", name: "Description");
        textDescription.IsBalanced = true;
    }

    void BuildFoot()
    {
        foot = Kit.Column(words, "Foot");
        var wares = Kit.Column(foot, "Wares");
        shipName = Kit.Row(wares, "Shown");
        imageFlag = Kit.Picture(shipName, null, 36, 24, "Flag");
        textShip = Kit.Subtitle(shipName, text: "", name: "Name");
        textShip.Wraps = false;
        choice = Kit.Row(wares, "Choice", ChoiceHeight, 6);
        marks = Kit.Column(foot, "Marks").Add(new DailyBattlesMarks());
        textTime = Kit.Note(foot, text: "", name: "Time");
        textTime.Owner.Add(new RemainingTimeDisplay(static () => Texts.Of(
            DailyBattlesSettings.HasClaimedReward ? "Windows/The next ship in {time}" : "Windows/A new day in {time}",
            ("time", QVHelper.GetRemainingTime(DailyBattlesSettings.NextDay)))));
        buttonClaim = Kit.PrimaryButton(foot, "Windows/Claim", Claim);
        buttonEquip = Kit.PrimaryButton(
            foot, "ADD TO FLEET", () => EquipShipWindow.ShowWindow(shown!, WindowPriority.Alert, nameof(DailyBattlesWindow)), name: "Equip");
        buttonVideo = Kit.SecondaryButton(foot, "Windows/One day for a video", WatchVideo, icon: Icon.Video, name: "Video");
        sliderHide = Kit.Setting(foot, "Windows/Do not show this after battles", switched: Hide, name: "Hide");
        hideOption = sliderHide.Owner.Parent!;
    }

    /// <summary>Where a language needs more lines than a low screen has, all of them become a little smaller.</summary>
    void FitWords()
    {
        var needed = words.Get<Column>()!.PreferredHeight(wordsWidth);
        words.Pose.Scale = new(gap.Active ? 1 : Math.Min(1, words.Element!.Height / needed));
    }

    /// <summary>The ship lies where no words stand.</summary>
    void MakeRoomForShip()
    {
        var covered = gap.Active
            ? new Vector4(0, foot.Element!.Height + (2 * Look.Margin), 0, head.Element!.Height + Look.ButtonHeight + (2 * Look.Margin))
            : new Vector4(wordsWidth + (2 * Look.Margin), Look.Margin, 2 * Look.Margin, Look.Margin);
        modelView.Covered = covered;
        sparks.Owner.Element!.Fill(covered.X, covered.Y, covered.Z, covered.W);
    }

    void FillChoice()
    {
        foreach (var button in choice.Children.ToArray())
            button.Destroy();
        foreach (var ship in ships)
        {
            var button = Kit.Tray(choice, name: BattleUnitShortCode.GetBattleUnitShortCode(ship.FleetType, ship.UnitType, ship.UniqueBattleUnitId))
                .Sized(0, ChoiceHeight, 1);
            var outline = Kit.Picture(button, ship.GetSideSilhouette(), name: "Outline");
            (outline.Tint, outline.Mode) = (Look.Foam, PictureMode.Fitted);
            outline.Owner.Element!.Fill(4, 4, 4, 4);
            button.Add(new Button()).Clicked += () => ShowShip(ship, way: ships.IndexOf(ship) > ships.IndexOf(shown!) ? -1 : 1);
        }
    }

    void ShowShip(Blueprint ship, int way)
    {
        (shown, passesIn) = (ship, PassSeconds);
        modelView.Init(ship, Blueprint.GetPreferredPaintJobShortCode(ship.UnitType, ship.FleetType, ship.UniqueBattleUnitId), way);
        imageFlag.Image = QVHelper.GetCountryFlag(ship.CountryCode!);
        textShip.Text = DailyBattlesSettings.HasClaimedReward ? ship.GetLocalizedFleetTypeName() : ship.GetLocalizedUnitTypeName();
        for (var i = 0; i < ships.Count; i++)
            Kit.Choose(choice.Children[i], ships[i] == ship);
    }
}
