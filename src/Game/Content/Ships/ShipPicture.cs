namespace Quarvel.Corvane;

/// <summary>A picture of a ship. It is drawn once, on a worker from the moment it is first loaded; who shows it earlier waits for it.</summary>
public sealed class ShipPicture : Image
{
    readonly Task<Bitmap> drawing;

    public ShipPicture(float width, float height, Func<Bitmap> draw) : base(width, height) => drawing = Task.Run(draw);

    public override Bitmap Render(float scale) => drawing.GetAwaiter().GetResult();
}
