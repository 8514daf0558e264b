/*
 * Finds the score of a medal, first in the list from the server and then in a built-in table. The
 * list is held in a static field and mirrored in a stored document, from which it is read back on
 * first use after a start. Setting the property replaces both at once, and GetMedalScore reads
 * through the same property, so a new list counts from the next call on.
 */
using System.Globalization;

namespace Quarvel.Corvane;

public sealed partial class ScoreSettings
{
    const string ServerKey = "serverMedalScoreData";
    static List<RuleSetSettings.MedalScoreData>? serverMedalScoreData;

    /// <summary>What the server says that medals are worth; it overrules our own figures and is kept for the next start.</summary>
    public static List<RuleSetSettings.MedalScoreData> ServerMedalScoreData
    {
        // An empty result is kept too, so the document is read once and not again for each medal.
        get => serverMedalScoreData ??= ReadMedalScores();
        set
        {
            // The caller's list itself is kept, not a copy: changes made to it later show in the
            // scores but not in the stored document.
            serverMedalScoreData = value;
            // Of several entries for one type the first is stored. GetMedalScore takes the first
            // as well, so scores stay the same after a restart.
            StoredDocument.Write(ServerKey, new Record(value.DistinctBy(static medal => medal.Type).Select(static medal =>
                KeyValuePair.Create(UnitRecord.Text((int)medal.Type), (object?)UnitRecord.Text(medal.Score)))));
        }
    }

    public static int GetMedalScore(MedalType type)
    {
        // A server score of 0 still counts as known; the built-in figure is used just for types
        // missing from the list.
        var known = ServerMedalScoreData.FindIndex(medal => medal.Type == type);
        return known >= 0 ? ServerMedalScoreData[known].Score : OwnMedalScore(type);
    }

    static List<RuleSetSettings.MedalScoreData> ReadMedalScores()
    {
        var record = StoredDocument.ReadRecord(ServerKey);
        var reader = new RecordReader(record);
        // NumberStyles.None lets plain digits through, so keys with a sign, a space or letters, or
        // too large for an int, are dropped before the cast to MedalType.
        return [.. record.Keys.Where(static key => int.TryParse(key, NumberStyles.None, CultureInfo.InvariantCulture, out _)).Select(key =>
            new RuleSetSettings.MedalScoreData((MedalType)QVHelper.SafeIntCast(key), reader.Int(key, 0)))];
    }

    /// <summary>The rarer, the more. What can be earned in most matches stays far below what the match itself brings.</summary>
    static int OwnMedalScore(MedalType type) => type switch
    {
        MedalType.Undefined => 0,
        MedalType.BattleshipSurvivor or MedalType.CarrierSurvivor or MedalType.CruiserSurvivor or MedalType.SubmarineSurvivor or
            MedalType.DestroyerSurvivor or MedalType.PatrolboatSurvivor or MedalType.SeaFortressSurvivor or MedalType.NobleDefeat => 20,
        MedalType.BattleshipExpert or MedalType.CarrierExpert or MedalType.CruiserExpert or MedalType.SubmarineExpert or
            MedalType.DestroyerExpert or MedalType.PatrolboatExpert or MedalType.SeaFortressExpert or MedalType.VictoryMedal or
            MedalType.GoodShooting => 30,
        MedalType.GreaterDomination or MedalType.TurnedAround or MedalType.Streakbreaker => 80,
        MedalType.MedalOfHonor or MedalType.OfficerMedal or MedalType.BronzeMultiplayerMedal or MedalType.DiamondStar => 100,
        MedalType.GreaterMedalOfHonor or MedalType.CaptainsCross or MedalType.SilverMultiplayerMedal => 200,
        MedalType.AdmiralBaton or MedalType.GoldMultiplayerMedal => 300,
        >= MedalType.FleetCollectorUSA and <= MedalType.FleetCollectorFRENCH or
            >= MedalType.FleetCollectorMEXICAN and <= MedalType.FleetCollectorPOLISH or MedalType.FleetCollectorRUSSIAN or
            MedalType.FleetCollectorJAPANESE or MedalType.FleetCollectorBRAZIL or MedalType.FleetCollectorINDIA => 150,
        _ => 50,
    };
}
