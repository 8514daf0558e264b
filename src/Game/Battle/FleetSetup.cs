using System.IO.Hashing;

namespace Quarvel.Corvane;

/// <summary>One placement of a fleet: its ships, its composition, and how it has fared. A copy owns its ships' records.</summary>
public sealed partial class FleetSetup
{
    uint hash;

    public FleetSetup() { }

    public FleetSetup(string json) : this(Json.Read(json) as Record ?? throw new FormatException("A fleet setup is a record.")) { }

    public FleetSetup(Record dict) => FromDictionary(dict);

    /// <summary>The same ships under the same name; what the setup has won or lost is not copied.</summary>
    public FleetSetup(FleetSetup other)
    {
        ListUnits = [.. other.ListUnits.Select(static unit => new Record(unit))];
        FleetSetupType = other.FleetSetupType;
        Title = other.Title;
    }

    public List<Record> ListUnits { get; set; } = [];
    public FleetSetupType FleetSetupType { get; set; } = FleetSetupType.Standard;
    public string? Title { get; set; }
    public int Wins { get; set; }
    public int Losses { get; set; }
    public bool IsFavourite { get; set; }

    /// <summary>How the opponent's board was turned when this fleet was seen, in degrees.</summary>
    public int Rotation { get; set; }
    public int GamesTotal => Wins + Losses;
    public float WinRate => GamesTotal < 1 ? -1 : Wins / (float)GamesTotal;

    /// <summary>Tells placements apart: ships that stand alike have the same hash, whatever they look like. Taken once.</summary>
    public uint Hash => hash != 0 ? hash : hash = GetHash();

    public string JsonData => Json.Write(DictionaryData);

    public Record DictionaryData
    {
        get
        {
            var record = new Record { ["li_u"] = ListUnits.ConvertAll<object?>(static unit => unit), ["fst"] = UnitRecord.Text((int)FleetSetupType) };
            if (!string.IsNullOrEmpty(Title))
                record["n"] = Title;
            AddCount("w", Wins);
            AddCount("l", Losses);
            if (IsFavourite)
                record["f"] = 1L;
            AddCount("rot", Rotation);
            return record;

            void AddCount(string key, int count)
            {
                if (count > 0)
                    record[key] = UnitRecord.Text(count);
            }
        }
    }

    /// <summary>What others may see of the fleet: which ships it has, not where they stand.</summary>
    public List<object?> FleetRepresentationData => ListUnits.ConvertAll<object?>(static unit =>
    {
        var shown = new Record { ["ut"] = unit["ut"], ["ft"] = unit["ft"] };
        foreach (var key in new[] { "ubuid", "id", "sc_pj" })
            unit.Read(key, value => shown[key] = value);
        return shown;
    });

    public uint GetHash()
    {
        var units = new List<object?>();
        foreach (var unit in ListUnits)
        {
            var placed = new Record();
            foreach (var key in new[] { "ut", "id", "x", "y", "rot" })
                unit.Read(key, value => placed[key] = value);
            units.Add(placed);
        }
        var text = Json.Write(new Record { ["li_u"] = units, ["fst"] = UnitRecord.Text((int)FleetSetupType) });
        return XxHash32.HashToUInt32(QVExt.GetUTF8EncodedBytes(text));
    }

    void FromDictionary(Record dict)
    {
        (ListUnits, FleetSetupType) = FleetRules.Read(dict);
        dict.Read("n", value => Title = QVHelper.SafeStringCast(value));
        dict.Read("w", value => Wins = QVHelper.SafeIntCast(value));
        dict.Read("l", value => Losses = QVHelper.SafeIntCast(value));
        dict.Read("rot", value => Rotation = QVHelper.SafeIntCast(value));
        IsFavourite = dict.ContainsKey("f");
    }
}
