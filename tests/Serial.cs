using System;
using System.Linq;
using System.Net.NetworkInformation;
using System.Runtime.CompilerServices;

// A process has one running host, so its tests take turns.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]

namespace Brinewake.Tests
{
    /// <summary>No test looks for other players in the network to which this machine belongs.</summary>
    static class OwnMachine
    {
        const int Ports = 4;

        [ModuleInitializer]
        internal static void Stay() => TakeFreePorts();

        /// <summary>
        /// The next games are open where nobody else is: on the ports before, those of earlier tests still say farewell. Test programs that run
        /// side by side look in different places.
        /// </summary>
        internal static void TakeFreePorts()
        {
            var taken = IPGlobalProperties.GetIPGlobalProperties().GetActiveUdpListeners().Select(static end => end.Port).ToHashSet();
            var first = Enumerable.Range(Environment.ProcessId, 3000).Select(static place => 20_000 + (place % 3000 * Ports))
                .First(first => !Enumerable.Range(first, Ports).Any(taken.Contains));
            Environment.SetEnvironmentVariable("BRINEWAKE_NETWORK", FormattableString.Invariant($"loopback:{first}"));
        }
    }
}
