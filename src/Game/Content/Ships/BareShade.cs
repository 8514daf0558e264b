namespace Quarvel.Corvane;

/// <summary>
/// The shade of a ship for all its paints. It is large, and nobody needs it once a sheet is painted: only who is about to change the paint
/// holds it, so that the next one need not wait. For everybody else it is made again.
/// </summary>
sealed class BareShade(Func<Bitmap> bake)
{
    readonly WeakReference<Task<Bitmap>> baked = new(null!);

    /// <summary>Begins to bake it if it has gone. Any thread may ask.</summary>
    public Task<Bitmap> Get()
    {
        lock (baked)
        {
            if (!baked.TryGetTarget(out var task))
                baked.SetTarget(task = Task.Run(bake));
            return task;
        }
    }
}
