namespace Quarvel.Corvane;

/// <summary>A participant for whom the computer plays.</summary>
public abstract class AIPlayerData : PlayerData
{
    protected AI? Ai;

    public Difficulty Difficulty { get; protected set; }

    public override AI? GetAI()
    {
        if (Ai is null)
            Host.Current.Log.Error("No ai defined!");
        return Ai;
    }
}
