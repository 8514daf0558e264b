namespace Brinewake.Server.Rooms;

/// <summary>Whose shots fall when, and what they end.</summary>
public sealed partial class MatchCourse
{
    /// <summary>Nobody has more shots in a turn than ships, or than the rules with the most allow.</summary>
    const int MostInTurn = 10;

    /// <summary>Whether both fire in turn, and not at the same time.</summary>
    bool IsInTurns => Rule != RuleType.Salvo;

    /// <summary>Who has to shoot, where both fire in turn. The host begins.</summary>
    string Awaited => SideOf(Shooter) is not { } last ? Sides[0].Player
        : ShotsLeft > 0 ? last.Player : Facing(last).Player;

    /// <summary>
    /// Where both fire in turn. A shot before its turn waits for it, and one that finds no open tile is none, as in the other one's game.
    /// </summary>
    Meeting LetFallInTurn(Meeting meeting, long now)
    {
        while (meeting is { IsSeen: true, IsOver: false } && SideOf(Awaited)!.Waiting.TryDequeue(out var tile))
        {
            var shooter = SideOf(Awaited)!;
            var target = Facing(shooter);
            if (!target.Shots.Add(tile))
                continue;
            if (Shooter != shooter.Player)
                (Shooter, ShotsLeft) = (shooter.Player, ShotsOf(shooter));
            if (Rule != RuleType.Streak || !target.HasShipAt(tile))
                ShotsLeft--;
            if (Fleets?.KeepsDistance == true)
                target.GiveWaterAway();
            CatchUp(shooter, RatedSalvo.Patience, now);
            if (target.IsSunk)
                meeting = meeting with { IsOver = true, Loser = target.Player };
        }
        return meeting;
    }

    /// <summary>With how many shots his turn begins. A streak goes on until one of them misses.</summary>
    int ShotsOf(MatchSide shooter) => Rule switch
    {
        RuleType.Streak or RuleType.OneShot => 1,
        RuleType.TwoShot => 2,
        RuleType.ThreeShot => 3,
        RuleType.FourShot => 4,
        RuleType.FiveShot => 5,
        RuleType.SixShot => 6,
        RuleType.Chain or RuleType.Salvo => shooter.ShipsAfloat,
        _ => MostInTurn,
    };

    int MostInSalvo(MatchSide shooter) => IsOfTournament ? ShotsOf(shooter) : RatedSalvo.Targets;

    Meeting LetFall(Meeting meeting)
    {
        var salvos = Sides.ConvertAll(side => (Target: Facing(side), Tiles: side.Salvo!, Most: MostInSalvo(side)));
        foreach (var (target, tiles, most) in salvos)
        {
            target.Shots.UnionWith(tiles.Except(target.Shots).Take(most).ToList());
            if (Fleets?.KeepsDistance == true)
                target.GiveWaterAway();
        }
        Sides.ForEach(static side => side.Salvo = null);
        var sunk = Sides.FindAll(static side => side.IsSunk);
        return sunk.Count == 0 ? meeting : End(meeting, sunk);
    }

    static Meeting End(Meeting meeting, List<MatchSide> sunk) =>
        meeting with { IsOver = true, Loser = sunk.Count == 1 ? sunk[0].Player : null };
}
