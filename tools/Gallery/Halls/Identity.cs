using System.Numerics;

namespace Brinewake.Gallery.Halls;

/// <summary>What makes a player known to others.</summary>
public sealed class Identity : EmptyHall
{
    /// <summary>Six players, from a newcomer to one who wears the best of everything.</summary>
    public void DressedPlates()
    {
        (string Name, string Flag, int Sitter, int Experience, int NamePlate, int Frame, int Wings, int Emblem)[] players =
        [
            ("Corsair", "PT", 3, 900, 0, 0, 0, 0), ("Hannah Stein", "DE", 5, 9000, 4, 11, 3, 1), ("NightHeron", "NO", 8, 200, 1, 5, 7, 3),
            ("Old Salt", "GB", 12, 60_000, 2, 2, 2, 2), ("Maru", "JP", 15, 4000, 3, 10, 8, 1), ("Admiral_7", "US", 20, 250_000, 4, 1, 1, 3),
        ];
        var wall = Kit.Box(Wall, "Plates");
        wall.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, Host.Current.Screen.IsLandscape ? new(640, 330) : new(320, 660));
        wall.Add(new GridLayout { CellSize = new Vector2(PlayerPlate.Width, PlayerPlate.Height), Spacing = new Vector2(32), Columns = Host.Current.Screen.IsLandscape ? 2 : 1 });
        foreach (var player in players)
        {
            PlayerPlate.Make(wall).Init(
                new HumanPlayerData
                {
                    Name = player.Name, CountryFlag = player.Flag, Avatar = new Avatar((AvatarType)player.Sitter), ExperiencePoints = player.Experience,
                    NameplateId = player.NamePlate, FrameId = player.Frame, OuterFrameId = player.Wings, EmblemId = player.Emblem,
                    ShortStatistics = new() { ["gw"] = player.Experience / 60L, ["gl"] = player.Experience / 140L },
                },
                GameType.None);
        }
    }
}
