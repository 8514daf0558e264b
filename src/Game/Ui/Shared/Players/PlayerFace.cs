namespace Quarvel.Corvane.Interface;

/// <summary>A player's portrait in a row, with what he wears around it.</summary>
public sealed class PlayerFace : Component
{
    readonly Picture imagePortrait;
    readonly Picture imageFrame;
    readonly Picture imageWings;

    PlayerFace(SceneObject face, float size)
    {
        imageWings = Worn("Wings");
        imagePortrait = Kit.Picture(face, null, size, size, "Portrait");
        imageFrame = Worn("Frame");

        // What is worn around a portrait is drawn on a field of twice its size.
        Picture Worn(string name) => Kit.Picture(face, null, 2 * size, 2 * size, name);
    }

    public static PlayerFace Make(SceneObject parent, float size)
    {
        var face = Kit.Box(parent, "Face", size, size);
        return face.Add(new PlayerFace(face, size));
    }

    public void Init(HumanPlayerData player)
    {
        LatestImage.Show(imagePortrait, player.Face.SetAvatar);
        var frame = new Frame(player.FrameId);
        frame.LoadOnImageTarget(imageFrame);
        new OuterFrame(player.OuterFrameId).LoadOnImageTarget(imageWings);
        // What spreads beyond the frame must stay in the row.
        Owner.Pose.Scale = new(imageWings.On ? 0.74f : 1);
        imagePortrait.Mode = frame.Data is { IsRound: true } ? PictureMode.Disc : PictureMode.Stretched;
    }
}
