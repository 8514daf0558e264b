namespace Quarvel.Corvane;

/// <summary>A picture of a ship. It is drawn once, on a worker from the moment it is first loaded, and shows once it is ready.</summary>
public sealed class ShipPicture : Image
{
    readonly Task<Bitmap> drawing;

    public ShipPicture(float width, float height, Func<Bitmap> draw) : base(width, height) => (IsSlow, drawing) = (true, Task.Run(draw));

    public override Bitmap Render(float scale) => drawing.GetAwaiter().GetResult();
}
