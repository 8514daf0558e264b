namespace Quarvel.Corvane;

/// <summary>A participant for whom the computer plays.</summary>
public abstract class AIPlayerData : PlayerData
{
    protected AI? ai;

    public Difficulty difficulty { get; protected set; }

    public override AI? GetAI()
    {
        if (ai is null)
            Host.Current.Log.Error("No ai defined!");
        return ai;
    }
}
