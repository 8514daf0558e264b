using System.IO.Hashing;
using System.Text;
using Brinewake.Server.Players;

namespace Brinewake.Server.Talk;

static class TalkCalls
{
    /// <summary>The id of what this call says: the same when the call comes again.</summary>
    public static string NameMessage(this Player player) => player.CallId is { } call
        ? Hash($"{player.Id} {call}")
        : Guid.NewGuid().ToString("N");

    /// <summary>A name that tells nobody what stands behind it.</summary>
    public static string Hash(string name) => XxHash128.HashToUInt128(Encoding.UTF8.GetBytes(name)).ToString("x32", null);
}
