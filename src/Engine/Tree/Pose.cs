using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// Where an object stands relative to its parent. Left-handed: x right, y up, z away from the viewer; angles in degrees,
/// kept as they were set; a positive turn about z is counter-clockwise. Turns apply in the order z, x, y.
/// </summary>
public sealed class Pose
{
    readonly SceneObject owner;
    Vector3 position;
    Vector3 angles;
    Vector3 scale = Vector3.One;
    Matrix4x4 world;
    bool stale = true;

    internal Pose(SceneObject owner) => this.owner = owner;

    /// <summary>On a canvas this is the pivot's place relative to the parent's pivot; setting it moves the element.</summary>
    public Vector3 Position
    {
        get => owner.Element is { } element ? element.LocalPosition : position;
        set
        {
            if (owner.Element is { } element)
                element.Position3D += value - element.LocalPosition;
            else if (position != value)
            {
                position = value;
                Invalidate();
            }
        }
    }

    public Vector3 Angles
    {
        get => angles;
        set
        {
            if (angles == value)
                return;
            angles = value;
            Invalidate();
        }
    }

    public Vector3 Scale
    {
        get => scale;
        set
        {
            if (scale == value)
                return;
            scale = value;
            Invalidate();
        }
    }

    public Quaternion Rotation => Quaternion.CreateFromYawPitchRoll(Radians(angles.Y), Radians(angles.X), Radians(angles.Z));

    public Matrix4x4 World
    {
        get
        {
            if (!stale)
                return world;
            var turned = angles == Vector3.Zero ? Matrix4x4.Identity : Matrix4x4.CreateFromQuaternion(Rotation);
            var local = Matrix4x4.CreateScale(scale) * turned;
            local.Translation = Position;
            world = owner.Parent is { } parent ? local * parent.Pose.World : local;
            stale = false;
            return world;
        }
    }

    public Vector3 WorldPosition
    {
        get => World.Translation;
        set => Position = owner.Parent is { } parent ? parent.Pose.ToLocal(value) : value;
    }

    public Vector3 Forward => Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitZ, World));
    public Vector3 Up => Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitY, World));
    public Vector3 Right => Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitX, World));

    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, World);

    public Vector3 ToLocal(Vector3 worldPoint) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(worldPoint, inverse) : Vector3.Zero;

    /// <summary>Turns the object so that its forward axis points at a place of the world.</summary>
    public void LookAt(Vector3 worldPoint)
    {
        var target = owner.Parent is { } parent ? parent.Pose.ToLocal(worldPoint) : worldPoint;
        var direction = target - Position;
        if (direction.LengthSquared() < 1e-12f)
            return;
        direction = Vector3.Normalize(direction);
        Angles = new Vector3(Degrees(MathF.Asin(-direction.Y)), Degrees(MathF.Atan2(direction.X, direction.Z)), 0);
    }

    internal void Invalidate()
    {
        if (stale)
            return;
        stale = true;
        var children = owner.Children;
        for (var i = 0; i < children.Count; i++)
            children[i].Pose.Invalidate();
    }

    static float Radians(float degrees) => degrees * (MathF.PI / 180f);
    static float Degrees(float radians) => radians * (180f / MathF.PI);
}
