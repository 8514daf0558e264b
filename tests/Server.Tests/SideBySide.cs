// As many as a small build machine can start servers for without missing what they are to answer in time.
[assembly: CollectionBehavior(MaxParallelThreads = 4)]
