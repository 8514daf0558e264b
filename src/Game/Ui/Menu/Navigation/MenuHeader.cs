using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The top of the menu: its title, and the plate of the player, who changes his name there.</summary>
public sealed class MenuHeader : Component
{
    public const float Height = 174;
    readonly PlayerPlate plate;
    readonly TitleLanding landing;

    MenuHeader(SceneObject holder, bool isLandscape)
    {
        var title = Kit.Display(holder, text: "Brinewake", align: isLandscape ? TextAlign.Left : TextAlign.Center, name: "Title");
        title.Wraps = false;
        title.Owner.Element!.Place(new(0, 1), Vector2.One, new(0.5f, 1), default, new(0, 84));
        landing = title.Owner.Add(new TitleLanding());
        plate = PlayerPlate.Make(holder, isLarge: true);
        plate.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), default, new(0, 78));
        plate.Owner.Add(new Button()).Clicked += NameChange.Ask;
        Kit.Badge(plate.Owner, new BadgeSum { NoUserName = true });
        plate.Explained(static bubble => PlayerDisplay.Make(bubble).Init());
    }

    /// <summary>It fills the width of its place, at the top.</summary>
    public static MenuHeader Make(SceneObject parent, bool isLandscape)
    {
        var holder = Kit.Box(parent, "Header");
        return holder.Add(new MenuHeader(holder, isLandscape));
    }

    public void Refresh()
    {
        plate.Init(Profile.GetPlayerData(forceTotalWinAndLosses: true), GameType.None);
        landing.PopIn();
    }
}
