namespace Brinewake.Server.Players;

/// <summary>
/// Whom a player has lately asked something that covers the other one's screen. Until a while has passed, the same one is not asked again.
/// </summary>
public sealed class AskedLately
{
    /// <summary>Games ask again after ten seconds, and the second question may come a little faster than the first one did.</summary>
    static readonly TimeSpan pause = TimeSpan.FromSeconds(9);
    readonly Dictionary<string, (TimeSpan At, string Question)> asked = [];

    /// <summary>False when it is too early. The same question counts once, however often it comes.</summary>
    public bool Take(TimeSpan now, string other, string question)
    {
        // Far ahead lies only what was asked while the machine's clock went wrong.
        foreach (var (player, _) in asked.Where(one => (now - one.Value.At).Duration() >= pause).ToList())
            asked.Remove(player);
        return asked.TryAdd(other, (now, question)) || asked[other].Question == question;
    }
}
