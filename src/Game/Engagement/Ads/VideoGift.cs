namespace Quarvel.Corvane.Ads;

/// <summary>What a video brings, so that the player sees it while he watches.</summary>
/// <param name="Text">Such as "+25"; none where the sign says it all.</param>
public sealed record VideoGift(Icon Icon, Rgba Color, string Text)
{
    public static VideoGift Booster => new(Icon.Flame, Look.Gain, "+1");

    public static VideoGift Of(CurrencyType currency, int amount) => currency switch
    {
        CurrencyType.Gold => new(Icon.Gold, Look.Gold, Add(amount)),
        CurrencyType.UniBlueprints => Blueprints(amount),
        _ => new(Icon.Ticket, Look.Foam, Add(amount)),
    };

    public static VideoGift Blueprints(int amount) => new(Icon.Blueprint, Look.Foam, Add(amount));
    public static VideoGift Experience(int amount) => new(Icon.Star, Look.Gain, Add(amount) + " XP");

    static string Add(int amount) => "+" + QVHelper.GetScoreFormat(amount);
}
