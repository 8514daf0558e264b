using Brinewake.Server.Players;

namespace Brinewake.Server.Boards;

/// <summary>What a player's rows say of him beside his score. His game writes it, and others read it.</summary>
static class Descriptions
{
    /// <summary>A full career takes 5,700 letters. A page has up to fifty of them.</summary>
    const int Longest = 8000;

    /// <summary>So long is no game's mistake.</summary>
    const int Refused = 100_000;
    const int MostKinds = 7;
    public const int Computer = 1;
    public const int Strangers = 2;
    public const int Rated = 6;

    public static string TypeOf(int kind) => FormattableString.Invariant($"lbData{kind}");

    extension(Player player)
    {
        /// <param name="kind">The number of the boards for which he is described like this.</param>
        public async Task Describe(int kind, Document description)
        {
            if (description.Text.Length > Refused)
                throw new FormatException("Nobody describes himself at such length.");
            if (kind is >= 1 and <= MostKinds && description.Text.Length <= Longest
                && await player.ReadDocument(TypeOf(kind)) != description.Text)
                await player.WriteDocument(TypeOf(kind), description.Text);
        }

        /// <summary>For who stands there already: his rows tell what he has become without a match.</summary>
        public async Task DescribeAnew(int kind, Record description)
        {
            if (description.Count > 0 && await player.ReadDocument(TypeOf(kind)) is not null)
                await player.Describe(kind, Document.Of(description));
        }
    }
}
