/*
 * Hangs plates of made-up players in a grid in the middle of the wall, to compare names, frames,
 * effects and streaks. Each screen asks Hang for a wall, telling it how many plates will come, and
 * then makes them on it. The Hanging component on that wall sets its size from this number in
 * every frame, so the number has to agree with the plates that are made.
 */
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
            ("Old Salt", "GB", 12, 60_000, 12, 2, 2, 2), ("Maru", "JP", 15, 4000, 14, 10, 8, 13), ("Admiral_7", "US", 20, 250_000, 15, 1, 1, 6),
        ];
        var wall = Hang(players.Length);
        foreach (var player in players)
        {
            // The counts gw and gl follow from the experience by whole division: 9000 points give
            // 150 and 64, and 200 points give 3 and 1.
            PlayerPlate.Make(wall).Init(
                new HumanPlayerData
                {
                    Name = player.Name, CountryFlag = player.Flag, Avatar = new Avatar((AvatarType)player.Sitter),
                    ExperiencePoints = player.Experience,
                    NameplateId = player.NamePlate, FrameId = player.Frame, OuterFrameId = player.Wings, EmblemId = player.Emblem,
                    ShortStatistics = new() { ["gw"] = player.Experience / 60L, ["gl"] = player.Experience / 140L },
                },
                GameType.None);
        }
    }

    /// <summary>Every effect on a plate and around its portrait, after some seconds.</summary>
    public IEnumerator<Wait> PlateEffects()
    {
        var effects = PlayerPlateEffectIndex.Instance;
        // Effects are paired by position, so that one plate shows two of them. Zip stops at the
        // end of the shorter list, so both need the same length if each effect is to be seen.
        var pairs = effects.GetList(true, false).Zip(effects.GetList(false, true));
        // The wall cannot count the pairs; with more or fewer effects this number has to change,
        // too.
        var wall = Hang(6);
        foreach (var (plate, portrait) in pairs)
        {
            PlayerPlate.Make(wall).Init(
                new HumanPlayerData
                {
                    Name = plate.Title, Avatar = new Avatar(AvatarType.PortraitPerson_9), FrameId = 7, NameplateId = 2,
                    NameplateEffectId = plate.Id, PortraitEffectId = portrait.Id,
                },
                GameType.None);
        }
        yield return Wait.Seconds(4);
    }

    /// <summary>Who wins match after match: in words where two opponents are shown to each other, else with a flame.</summary>
    public void Streaks()
    {
        var wall = Hang(4, width: 400);
        // The second value does two things: 1 gives the plate an emblem and also mirrors it. So
        // both ways of showing a streak are seen plain and mirrored, side by side in landscape.
        foreach (var (spellsStreak, emblem) in ((bool, int)[])[(true, 0), (true, 1), (false, 0), (false, 1)])
        {
            PlayerPlate.Make(wall, isMirrored: emblem > 0, isLarge: true, spellsStreak: spellsStreak).Init(
                new HumanPlayerData
                {
                    Name = "Captain Ida", CountryFlag = "PT", Avatar = new Avatar(AvatarType.PortraitPerson_9), ExperiencePoints = 9000,
                    EmblemId = emblem, ShortStatistics = new() { ["gt"] = 1L, ["dif"] = 2L, ["gw"] = 37L, ["gl"] = 12L, ["rwr"] = 12L },
                },
                GameType.SinglePlayer);
        }
    }

    static SceneObject Hang(int plates, float width = PlayerPlate.Width)
    {
        const float gap = 32;
        var wall = Kit.Box(Wall, "Plates");
        wall.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, default);
        wall.Add(new GridLayout { CellSize = new(width, PlayerPlate.Height), Spacing = new(gap) });
        // Each cell includes the gap that follows it, unlike the cells of the grid above, which
        // get it as spacing.
        wall.Add(new Hanging { Cell = new(width + gap, PlayerPlate.Height + gap), Gap = gap, Plates = plates });
        return wall;
    }

    /// <summary>Two plates beside each other, as long as the window is wide.</summary>
    sealed class Hanging : Component
    {
        public required Vector2 Cell { get; init; }
        public required float Gap { get; init; }
        public required int Plates { get; init; }

        /// <summary>
        /// The required values are set before the component is added, so the size can be worked out
        /// at once and the wall is not without one until the first frame.
        /// </summary>
        protected override void Created() => Frame();

        protected override void Frame()
        {
            // Read in every frame, so that the plates are arranged anew when the window is turned.
            var columns = Host.Current.Screen.IsLandscape ? 2 : 1;
            // Columns and rows times the cell, less the gap after the last one: four plates 400
            // wide with a gap of 32 take 2 * 432 - 32 = 832 in landscape. The rows come from whole
            // division, so the number of plates has to be even for two columns.
            Owner.Element!.SizeDelta = (Cell * new Vector2(columns, Plates / columns)) - new Vector2(Gap);
        }
    }
}
