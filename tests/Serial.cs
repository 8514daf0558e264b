// A process has one running host, so its tests take turns.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]

namespace Brinewake.Tests
{
    static class OwnMachine
    {
        /// <summary>No test looks for other players in the network to which this machine belongs.</summary>
        [System.Runtime.CompilerServices.ModuleInitializer]
        internal static void Stay() => System.Environment.SetEnvironmentVariable("BRINEWAKE_NETWORK", "loopback");
    }
}
