namespace Brinewake.Server.Trials;

/// <summary>
/// Whether the grains of this process have something to do, also where nobody waits for it, as for what is said in a room. Only a trial whose
/// time stands still until it is done wants to know.
/// </summary>
public sealed class GrainWork : IOutgoingGrainCallFilter, IIncomingGrainCallFilter
{
    int left;
    int done;

    /// <summary>What is on its way to a grain is work that waits for a thread.</summary>
    public bool IsDone => Volatile.Read(ref left) == 0 && ThreadPool.PendingWorkItemCount == 0;

    /// <summary>How many calls grains have dealt with.</summary>
    public int Done => Volatile.Read(ref done);

    public Task Invoke(IOutgoingGrainCallContext context) => Count(context.Invoke);

    public async Task Invoke(IIncomingGrainCallContext context)
    {
        await Count(context.Invoke);
        Interlocked.Increment(ref done);
    }

    async Task Count(Func<Task> call)
    {
        Interlocked.Increment(ref left);
        try
        {
            await call();
        }
        finally
        {
            Interlocked.Decrement(ref left);
        }
    }
}
