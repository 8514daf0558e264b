// A process has one running host, so its tests take turns.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]
