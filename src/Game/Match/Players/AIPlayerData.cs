namespace Quarvel.Corvane;

/// <summary>A participant for whom the computer plays.</summary>
public abstract class AIPlayerData : PlayerData
{
    protected AI? Ai;

    public Difficulty Difficulty { get; protected set; }

    public override Avatar Face => FaceOf(Difficulty, base.Face);

    public static string NameOf(Difficulty difficulty) => difficulty switch
    {
        Difficulty.Hard => Texts.Of("Hard AI"),
        Difficulty.Medium => Texts.Of("Normal AI"),
        Difficulty.Easy => Texts.Of("Easy AI"),
        _ => "Default AI",
    };

    /// <summary>Each captain has his own, unless the player has given the computer another one.</summary>
    public static Avatar FaceOf(Difficulty difficulty, Avatar chosen) => difficulty switch
    {
        Difficulty.Easy when chosen.AvatarType is AvatarType.PortraitAIDefault => new Avatar(AvatarType.PortraitComic_1),
        Difficulty.Medium when chosen.AvatarType is AvatarType.PortraitAIDefault => new Avatar(AvatarType.PortraitComic_2),
        _ => chosen,
    };

    public override AI? GetAI()
    {
        if (Ai is null)
            Host.Current.Log.Error("No ai defined!");
        return Ai;
    }
}
