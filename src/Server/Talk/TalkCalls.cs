using System.IO.Hashing;
using System.Text;
using Brinewake.Server.Players;

namespace Brinewake.Server.Talk;

static class TalkCalls
{
    /// <summary>The id of what this call says: the same when the call comes again.</summary>
    public static string NameMessage(this Player player) => player.CallId is { } call
        ? XxHash128.HashToUInt128(Encoding.UTF8.GetBytes($"{player.Id} {call}")).ToString("x32", null)
        : Guid.NewGuid().ToString("N");
}
