namespace Brinewake.Engine;

/// <summary>
/// A picture that takes a while to make, which a worker begins at once. Its pixels are handed over to the device that shows it, and
/// made again for whoever else asks.
/// </summary>
public sealed class BakedImage : Image
{
    readonly Func<Bitmap> bake;
    Task<Bitmap>? begun;

    public BakedImage(float width, float height, Func<Bitmap> bake) : base(width, height)
    {
        IsSlow = true;
        this.bake = bake;
        begun = Task.Run(bake);
    }

    public override bool IsHandedOver => true;

    public override Bitmap Render(float scale) => Interlocked.Exchange(ref begun, null)?.GetAwaiter().GetResult() ?? bake();
}
