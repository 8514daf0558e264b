// A process has one running host, so its tests take turns.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]

namespace Brinewake.Tests
{
    static class OwnMachine
    {
        /// <summary>
        /// No test looks for other players in the network to which this machine belongs, and each process has four ports of its own.
        /// </summary>
        [System.Runtime.CompilerServices.ModuleInitializer]
        internal static void Stay() => System.Environment.SetEnvironmentVariable(
            "BRINEWAKE_NETWORK", System.FormattableString.Invariant($"loopback:{20_000 + (System.Environment.ProcessId % 3000 * 4)}"));
    }
}
