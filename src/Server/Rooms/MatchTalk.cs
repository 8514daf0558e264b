using System.IO.Hashing;
using System.Text;

namespace Brinewake.Server.Rooms;

/// <summary>Reads what two games tell each other of their match. Whatever is damaged throws what <see cref="Json.IsDamage"/> knows.</summary>
static class MatchTalk
{
    /// <summary>In the game's numbers of its states.</summary>
    public const int FirstTurn = 13;
    public const int SecondTurn = 14;
    public const int GameOver = 15;

    public static object? Read(Document? content) => Json.Read(Json.Read(content?.Text ?? "") as string ?? "");

    public static Record ReadScrambled(Document? content) =>
        Json.AsRecord(Json.Read(QVHelper.GetDecrypted(Json.Read(content?.Text ?? "") as string ?? "")));

    public static int ReadState(Record match) => QVHelper.SafeIntCast(match["gst"]);

    /// <summary>What is left of a turn, as a match tells it beside its players and not by its rules.</summary>
    public static IEnumerable<int> ReadShotsLeft(Record match) =>
        from part in (string[])["rpd1", "rpd2"]
        let player = match.GetValueOrDefault(part) as Record
        let data = player?.GetValueOrDefault("dta") as Record
        where data?.ContainsKey("remShots") == true
        select QVHelper.SafeIntCast(data["remShots"]);

    /// <summary>The tile of a single shot. The other game takes none without a number.</summary>
    public static List<int> ReadShot(Document? content)
    {
        var shot = Json.AsRecord(Read(content));
        _ = QVHelper.SafeIntCast(shot.GetValueOrDefault("i"));
        return ReadPlaces(new List<object?> { shot });
    }

    /// <summary>Each once, and without those that lie between tiles.</summary>
    public static List<int> ReadPlaces(object? places)
    {
        var tiles =
            from place in Json.AsList(places).Select(Json.AsRecord)
            let x = QVHelper.SafeFloatCast(place.GetValueOrDefault("x", -1L))
            let y = QVHelper.SafeFloatCast(place.GetValueOrDefault("y", -1L))
            where x == MathF.Round(x) && y == MathF.Round(y) && x is >= 0 and < FleetRules.BoardSize && y is >= 0 and < FleetRules.BoardSize
            select TileNumbers.Of((int)x, (int)y);
        return [.. tiles.Distinct()];
    }

    /// <summary>Tells two salvos apart: the other game compares more of them than tiles.</summary>
    public static long Hash(Document? salvo) => (long)XxHash3.HashToUInt64(Encoding.UTF8.GetBytes(salvo?.Text ?? ""));

    /// <summary>Whether a player announces that the match ends with his last shot, which follows.</summary>
    public static bool SaysThatItEnds(Document? content)
    {
        var reason = Json.Read(content?.Text ?? "");
        return QVHelper.SafeIntCast(reason is string text ? Json.Read(text) : reason) == (int)NetworkDisconnectReason.OpponentFinishedGame;
    }

    /// <summary>Whether a game tells a match that is over.</summary>
    public static bool TellsEnd(Document? match)
    {
        try
        {
            return ReadState(ReadScrambled(match)) == GameOver;
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            return false;
        }
    }
}
