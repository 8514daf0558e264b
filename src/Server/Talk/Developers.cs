using Brinewake.Server.Content;

namespace Brinewake.Server.Talk;

/// <summary>The people behind the game: developers.json names their profile ids. Others see it beside their names.</summary>
static class Developers
{
    /// <summary>The statistic that tells a game its player's role, and the role itself.</summary>
    public const string Statistic = "userRole";
    public const int Role = 1;

    public static bool IsDeveloper(this ContentFiles content, string player) => content.Read<HashSet<string>>("developers").Contains(player);
}
