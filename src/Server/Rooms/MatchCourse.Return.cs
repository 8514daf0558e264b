namespace Brinewake.Server.Rooms;

/// <summary>How a match is taken up with a player who was lost: his game learns it from the other one.</summary>
public sealed partial class MatchCourse
{
    /// <summary>In the game's numbers of its states.</summary>
    const int FirstTurn = 13;
    const int SecondTurn = 14;
    const int GameOver = 15;

    /// <summary>No round of salvos takes less, and no other turn so long that it could bring more.</summary>
    static readonly TimeSpan shortestTurn = TimeSpan.FromSeconds(3.5);

    /// <summary>The player is missed: from now on the other one's game may go on without the room.</summary>
    internal void Miss(string player, long now)
    {
        if (Sides.Find(side => side.Player == player) is { } side)
            side.AwaySince ??= now;
    }

    /// <summary>He has entered anew, and may be told once how the match stands.</summary>
    internal void Welcome(string player, long now)
    {
        Miss(player, now);
        if (Sides.Find(side => side.Player == player) is { } side)
            side.IsBack = true;
    }

    /// <summary>
    /// The computer has played for the one who comes back. What was fired and has not fallen is fired again. His game knows nothing but what it
    /// is told here, so a match that can't be true is kept from it.
    /// </summary>
    Meeting? TakeUp(Meeting meeting, MatchSide returning, Record match, long now)
    {
        if (!returning.IsBack)
            return null;
        if (meeting.IsOver || QVHelper.SafeIntCast(match["gst"]) == GameOver)
            return meeting;
        if (meeting.IsRated || IsOfTournament)
        {
            var number = QVHelper.SafeIntCast(match["plid"]);
            var turns = 2 + ((now - returning.AwaySince!.Value) / shortestTurn.TotalMilliseconds);
            var mostShots = (int)(turns * (meeting.IsRated ? RatedSalvo.Targets : MostInTurn));
            var boards = Sides.ConvertAll(side => MatchBoard.Read(match, side == returning ? number : 3 - number));
            if (IsInTurns && QVHelper.SafeIntCast(match["gst"]) is not (FirstTurn or SecondTurn))
                return null; // no game can go on from there
            if (!IsOfSameRules(match) || Sides.Zip(boards).Any(pair => !pair.First.CanBecome(pair.Second, mostShots)))
                return null;
            foreach (var (side, board) in Sides.Zip(boards))
            {
                side.Shots.UnionWith(board.Shots);
                side.Salvo = null;
                side.Waiting.Clear();
                if (Fleets?.KeepsDistance == true)
                    side.GiveWaterAway();
            }
            var next = QVHelper.SafeIntCast(match["gst"]) == SecondTurn ? 2 : 1;
            var shooter = next == number ? returning : Sides.Find(side => side != returning)!;
            var left = new RecordReader(match.GetValueOrDefault("rsDat") as Record ?? []).Int("s", 0);
            (Shooter, ShotsLeft, EvenAt) = (shooter.Player, left > 0 ? Math.Min(left, ShotsOf(shooter)) : ShotsOf(shooter), now);
        }
        Sides.ForEach(static side => (side.IsBack, side.AwaySince) = (false, null));
        return meeting.Invite(now);
    }

    bool IsOfSameRules(Record match) => Fleets is null || (
        (RuleType)QVHelper.SafeIntCast(match["rtpe"]), (FleetSetupType)QVHelper.SafeIntCast(match["fstpe"]),
        QVHelper.SafeBoolCast(match.GetValueOrDefault("rx_kd"))) == (Rule, Fleets.Composition, Fleets.KeepsDistance);
}
