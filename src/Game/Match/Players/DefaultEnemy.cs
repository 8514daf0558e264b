namespace Quarvel.Corvane;

/// <summary>The computer's captain: a fleet of mixed nations in one random coat of paint.</summary>
public class DefaultEnemy : AIPlayerData
{
    static readonly int[] emblems = [4000, 14000, 3002, 7000, 8001, 10000, 14002, 14004, 12002];

    public DefaultEnemy()
    {
        var setup = GameSetup.Instance;
        Difficulty = setup.Difficulty;
        Ai = GetAIByDifficulty(Difficulty);
        Name = NameOf(Difficulty);
        FleetSetup = FleetSetup.DefaultFleetSetup(setup.FleetSetupType);
        MixFleetTypeRandomly();
        if (!Options.GameOptions.EnableForceBlueprintLook)
            SetPaintJobs();
        Avatar = Options.CustomizeOptions.AIAvatar;
        EmblemId = GetEmblemType();
    }

    /// <summary>Reads a stored opponent; nothing is drawn anew.</summary>
    public DefaultEnemy(Record dict) => FromDictionary(dict);

    public override void FromDictionary(Record? dict)
    {
        base.FromDictionary(dict);
        Difficulty = (Difficulty)QVHelper.SafeIntCast(dict?.GetValueOrDefault("diff"));
        Ai = GetAIByDifficulty(Difficulty);
    }

    public override Record ToDictionary()
    {
        var record = base.ToDictionary();
        record["diff"] = (long)Difficulty;
        return record;
    }

    public static AI? GetAIByDifficulty(Difficulty diff) => diff switch
    {
        Difficulty.Easy => new AIEasy(),
        Difficulty.Medium => new AIMedium(),
        Difficulty.Hard => new AIHard(),
        _ => null,
    };

    public void MixFleetTypeRandomly()
    {
        foreach (var unit in FleetSetup!.ListUnits)
        {
            if (UnitRecord.UnitTypeOf(unit) != UnitType.SeaFortress && unit.ContainsKey("ft"))
                unit["ft"] = (long)Host.Current.Chance.Range(0, Constants.MaxFleetCount);
        }
    }

    public void SetPaintJobs()
    {
        var paintJobs = PaintJobManager.GetAllPaintJobIds();
        if (paintJobs.Count > 0)
            Paint(Host.Current.Chance.Pick(paintJobs));
    }

    public static int GetEmblemType() => Host.Current.Chance.Pick(emblems);

    protected void Paint(string paintJob)
    {
        foreach (var unit in FleetSetup!.ListUnits)
            unit["sc_pj"] = paintJob;
    }
}
