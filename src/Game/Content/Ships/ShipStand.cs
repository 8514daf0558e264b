using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// How a ship stands before the viewer: the same in a drawing as in the world, so that one can take the other's place.
/// </summary>
/// <param name="Width">Of the picture, in pixels.</param>
/// <param name="Cell">The pixels of a cell at the ship's place.</param>
/// <param name="Heading">Degrees from a ship that shows its bow above.</param>
/// <param name="Tilt">Degrees from a look straight down.</param>
/// <param name="Rise">How far above the middle of the picture the ship is, in cells.</param>
/// <param name="Aside">How far to the right of it.</param>
public readonly record struct ShipStand(UnitType Unit, int Width, int Height, float Cell, float Heading, float Tilt, float Rise = 0, float Aside = 0)
{
    const float Distance = 16;

    /// <summary>The height of the ship's middle above its waterline.</summary>
    const float Raised = 0.1f;

    /// <summary>As a model stands on a shelf, bow to the right.</summary>
    public static ShipStand OnShelf(UnitType unit, int width) =>
        new(unit, width, width / 2, width / (ShipPictures.FrameLength(unit) * 0.98f), -64.8f, 56.1f);

    /// <summary>As she passes on the horizon, bow to the right.</summary>
    public static ShipStand AtSea(UnitType unit, int width) =>
        new(unit, width, (int)(width * 0.32f), width / (ShipPictures.CellsOf(unit).Height + 0.3f), -90, 84);

    public Photograph Photograph() => new(
        Width, Height, Cell, Matrix4x4.CreateTranslation(-Middle.X, -Middle.Y, Raised) * Matrix4x4.CreateRotationZ(Heading * MathF.PI / 180)
        * Matrix4x4.CreateRotationX(Tilt * MathF.PI / 180) * Matrix4x4.CreateTranslation(Aside, Rise, 0), Distance);

    /// <summary>Places a camera that sees the ship in the same way. The ship's cells are its parent's.</summary>
    public Camera AddCamera(SceneObject parent)
    {
        var tilt = new SceneObject("Tilt", new SceneObject("Turn", parent));
        var camera = new SceneObject("Camera", tilt).Add(new Camera { Near = 1, Far = 100 });
        Aim(camera);
        return camera;
    }

    /// <summary>Lets a camera of <see cref="AddCamera"/> see the ship like this from now on.</summary>
    public void Aim(Camera camera)
    {
        var tilt = camera.Owner.Parent!;
        var turn = tilt.Parent!;
        (turn.Pose.Position, turn.Pose.Angles) = (new Vector3(Middle, -Raised), new Vector3(0, 0, -Heading));
        tilt.Pose.Angles = new Vector3(-Tilt, 0, 0);
        camera.Pose.Position = new Vector3(-Aside, -Rise, -Distance);
        camera.FieldOfView = 2 * MathF.Atan(Height / 2f / (Cell * Distance)) * 180 / MathF.PI;
    }

    Vector2 Middle => ShipPictures.CellsOf(Unit).Center;
}
