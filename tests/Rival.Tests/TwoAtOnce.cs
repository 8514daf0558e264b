// Each trial mostly waits for its own processes. More than two at a time would make games miss each other on a small machine.
[assembly: CollectionBehavior(MaxParallelThreads = 2)]
