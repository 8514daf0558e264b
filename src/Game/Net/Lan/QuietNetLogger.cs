using LiteNetLib;

namespace Quarvel.Corvane.Networking;

/// <summary>The library would write to the standard output, on which tools answer. What it fails at, it returns, too.</summary>
sealed class QuietNetLogger : INetLogger
{
    public void WriteNet(NetLogLevel level, string str, params object[] args) { }
}
