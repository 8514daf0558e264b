namespace Brinewake.Engine;

/// <summary>
/// A picture that takes a while to make. Where somebody watches, a worker begins it at once. Its pixels are handed over to the device that
/// shows it, and made again for whoever else asks.
/// </summary>
public sealed class BakedImage : Image
{
    /// <summary>Each uses all processors and much memory, so that more at a time would only cost more.</summary>
    static readonly TaskScheduler kitchen = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, maxConcurrencyLevel: 2).ConcurrentScheduler;
    readonly Func<Bitmap> bake;
    Task<Bitmap>? begun;

    /// <summary>Whatever wears a picture that is not slow waits for it.</summary>
    public BakedImage(float width, float height, Func<Bitmap> bake, bool isSlow = true) : base(width, height)
    {
        (IsSlow, this.bake) = (isSlow, bake);
        begun = Host.Served.Settings.BakesAhead ? Begin() : null;
    }

    public override bool IsHandedOver => true;

    public override Bitmap Render(float scale) => Interlocked.Exchange(ref begun, null)?.GetAwaiter().GetResult() ?? bake();
    public override Task<Bitmap> RenderAside(float scale) => Interlocked.Exchange(ref begun, null) ?? Begin();

    Task<Bitmap> Begin() => IsSlow ? Task.Factory.StartNew(bake, CancellationToken.None, TaskCreationOptions.None, kitchen) : Task.Run(bake);
}
