using System.Numerics;
using static Quarvel.Corvane.Interface.InstructionsPageType;

namespace Quarvel.Corvane.Interface;

/// <summary>The pictures of the help book, made of the game's own boards, ships and signs, so that they look as the game looks now.</summary>
static class HelpPictures
{
    const float Edge = 14;
    static readonly Rgba free = Look.Foam.WithAlpha(0.28f);
    static readonly Rgba touching = Look.Alarm.WithAlpha(0.55f);

    /// <summary>Fills a place with the picture of a page.</summary>
    public static void Draw(InstructionsPageType page, SceneObject place)
    {
        switch (page)
        {
            case TutorialTutorial:
                Board(place, 9, 5).Miss(0, 0).Miss(3, 1).Wreck(UnitType.PatrolBoat, 1, 3).Hit(5, 2).Hit(6, 2).Target(7, 2).Miss(4, 2).Miss(8, 4);
                break;
            case YourFleetFleetSetup:
                Board(place, 9, 5).Ship(UnitType.Battleship, 2, 0, 3).Ship(UnitType.Carrier, 0, 2).Ship(UnitType.Destroyer, 8, 3)
                    .Shade(3, 3, 4, 1, touching).Ship(UnitType.Cruiser, 4, 3, 3).Shade(5, 2, 1, 3, touching).Ship(UnitType.Destroyer, 5, 3);
                break;
            case RulesStreak:
                Board(place, 9, 5).Hit(2, 1).Hit(3, 1).Hit(4, 1).Miss(5, 1).Wreck(UnitType.PatrolBoat, 7, 4);
                break;
            case RulesCounted:
                Board(place, 9, 5).Ship(UnitType.Battleship, 0, 2).Ship(UnitType.Cruiser, 2, 3).Wreck(UnitType.Destroyer, 4, 3).Target(6, 1)
                    .Target(8, 3);
                break;
            case RulesSalvo:
                Board(place, 9, 5).Target(1, 1).Target(3, 3).Target(4, 0).Target(6, 2).Target(7, 4).Target(8, 1).Miss(2, 4).Hit(5, 2);
                break;
            case RatedEvent:
                Board(place, 9, 5).Target(2, 1).Target(4, 3).Target(6, 1).Miss(1, 4).Hit(7, 3).Miss(8, 0);
                break;
            case RulesFleets:
                DrawFleets(place);
                break;
            case RulesDistance:
                Board(place, 9, 5).Shade(0, 0, 3, 5, free).Ship(UnitType.Destroyer, 1, 2).Shade(4, 0, 3, 5, free).Shade(6, 3, 1, 2, touching)
                    .Ship(UnitType.Cruiser, 5, 2).Ship(UnitType.PatrolBoat, 6, 4);
                break;
            case TutorialSingleplayer:
                Board(place, 9, 5).Ship(UnitType.Cruiser, 4, 2, 3).Hit(4, 2).Miss(4, 1).Miss(4, 3).Hit(5, 2).Target(6, 2).Miss(1, 0).Miss(7, 4);
                break;
            case TutorialLocalMultiplayerHotSeat:
                DrawPlayers(place, Icon.Refresh);
                break;
            case TutorialLocalMultiplayerWiFi or TutorialOnlineMultiplayerQuickMatch:
                DrawPlayers(place, Icon.Globe);
                break;
            case TutorialOnlineMultiplayerChat:
                DrawPlayers(place, Icon.Chat);
                break;
            case PlayWithFriends:
                DrawPlayers(place, Icon.Target);
                break;
            case EliminationMatch:
                DrawPlayers(place, Icon.Trophy);
                break;
            case HackersAndCheating:
                DrawPlayers(place, Icon.Warning);
                break;
            case TutorialLocalMultiplayerBluetooth:
                DrawPlayers(place, Icon.Friends);
                break;
            case BlueprintsGeneralConcept:
                Board(place, 9, 5).Miss(1, 1).Loot(3, 2).Miss(4, 4).Hit(6, 1).Hit(6, 2).Miss(8, 3).Loot(7, 4);
                break;
            case BlueprintsPage:
                Kit.Picture(Inside(place), new Blueprint(UnitType.Cruiser, FleetType.French) { CurrentAmount = 280 }.Draw(420));
                break;
            case InstructionsPageType.Profile:
                DrawPlate(place);
                break;
            case AccountSettings:
                DrawSigns(place, (Icon.Ship, null), (Icon.Mail, null), (Icon.Save, null));
                break;
            case StatisticsStatistics:
                DrawImages(place, 110,
                    [.. ((MedalType[])[MedalType.Sharpshooter, MedalType.GreaterDomination, MedalType.Domination]).Select(Medal.GetSprite)]);
                break;
            case HonorSystem:
                DrawHonor(place);
                break;
            case TutorialHomeScreen:
                DrawSigns(
                    place, (Icon.Target, "Battle"), (Icon.Grid, "Fleet"), (Icon.Ship, "Ships"), (Icon.Person, "Profile"), (Icon.Ranking, "Ranking/Ranking"),
                    (Icon.Settings, "Settings"));
                break;
            case TutorialOptions:
                DrawSwitches(place);
                break;
        }
    }

    static SceneObject Inside(SceneObject place)
    {
        var inside = Kit.Box(place, "Inside");
        inside.Element!.Fill(Edge, Edge, Edge, Edge);
        return inside;
    }

    static SceneObject Row(SceneObject place)
    {
        var row = Kit.Row(Inside(place), spacing: Look.Margin);
        row.Element!.Fill();
        row.Get<Row>()!.Align = new Vector2(0.5f);
        return row;
    }

    static BoardSketch Board(SceneObject place, int columns, int rows)
    {
        const float frame = 2;
        var inside = Kit.Box(place, "Inside");
        inside.Element!.Fill(frame, frame, frame, frame);
        return inside.Add(new BoardSketch(columns, rows) { IsPartOfMore = true });
    }

    /// <summary>Each fleet as it stands before anybody has moved a ship.</summary>
    static void DrawFleets(SceneObject place)
    {
        const int size = 10;
        var row = Row(place);
        foreach (var type in (FleetSetupType[])[FleetSetupType.Standard, FleetSetupType.Classic, FleetSetupType.Russian])
        {
            var fleet = Kit.Column(row, type.ToString(), 6).Sized(0, share: 1);
            Kit.Caption(fleet, text: LocalizeHelper.Localize(type), align: TextAlign.Center);
            var board = Kit.Box(fleet, "Board", height: 150).Add(new BoardSketch(size, size));
            foreach (var unit in FleetSetup.DefaultFleetSetup(type).ListUnits)
            {
                var (x, y) = UnitRecord.AnchorOf(unit);
                board.Ship(UnitRecord.UnitTypeOf(unit), x, y, ((int)UnitRecord.RotationOf(unit) / 90) & 3);
            }
        }
    }

    static void DrawPlayers(SceneObject place, Icon between)
    {
        var row = Row(place);
        Kit.Picture(row, Avatar.GetAvatar(AvatarType.PortraitPerson_1), 120, 120);
        Kit.Sign(row, between, Look.Foam, 56);
        Kit.Picture(row, Avatar.GetAvatar(AvatarType.PortraitPerson_9), 120, 120);
    }

    /// <summary>The player's own, as it is now.</summary>
    static void DrawPlate(SceneObject place)
    {
        var holder = Kit.Box(place, "Holder");
        holder.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, new(360, 98));
        PlayerPlate.Make(holder, scale: 1.25f).Init(Quarvel.Corvane.Profile.GetPlayerData(), GameType.SinglePlayer);
    }

    static void DrawSigns(SceneObject place, params ReadOnlySpan<(Icon Icon, string? Term)> signs)
    {
        var row = Row(place);
        foreach (var (icon, term) in signs)
        {
            var part = Kit.Column(row, icon.ToString()).Sized(0, share: 1);
            Kit.Sign(part, icon, Look.Foam, 52);
            if (term is null)
                continue;
            var name = Kit.Caption(part, term, align: TextAlign.Center);
            (name.Wraps, name.Overflow) = (false, TextOverflow.Shrink);
            row.GetOrAdd<EvenTitles>().Add(name, part.Element!, 0);
        }
    }

    static void DrawImages(SceneObject place, float size, params ReadOnlySpan<Image?> images)
    {
        var row = Row(place);
        foreach (var image in images)
            Kit.Picture(row, image, size, size * 1.5f);
    }

    static void DrawHonor(SceneObject place)
    {
        var column = Kit.Column(Inside(place), "Shields", 6);
        column.Element!.Fill(60, 0, 0, 0);
        foreach (var state in Enum.GetValues<HonorState>().OrderDescending())
        {
            var row = Kit.Row(column, state.ToString(), 46, Look.Margin);
            Honor.SetHonorStateIcon(state, Kit.Picture(row, null, 44, 44));
            Honor.SetHonorStateLocalization(state, Kit.Entry(row, name: "Title").Sized(0, share: 1));
        }
    }

    /// <summary>They only show what switches look like.</summary>
    static void DrawSwitches(SceneObject place)
    {
        var column = Kit.Column(Inside(place), "Switches", 2);
        column.Element!.Fill(Look.Margin, 0, Look.Margin, 0);
        column.Add(new ElementGroup { TakesTouches = false });
        foreach (var (term, isOn) in ((string, bool)[])[("Effects", true), ("Music", false), ("Camera on sinking ships", true)])
            Kit.Setting(column, term, isOn);
    }
}
