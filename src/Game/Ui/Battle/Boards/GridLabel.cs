using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The letters above a board and the numbers at its left. They come and go with the board behind their frame.</summary>
public sealed class GridLabel : Component
{
    const float Room = 22;
    SceneObject letters = null!;
    BattleStage? stage;

    public int Size { get; init; } = 10;

    protected override void Created()
    {
        letters = Kit.Box(Owner, "Letters");
        for (var i = 0; i < Size; i++)
        {
            Write(((char)('A' + i)).ToString(), new Vector2((i + 0.5f) / Size, 1), new Vector2(0, Room / 2));
            Write(Figures.Write(i + 1), new Vector2(0, 1 - ((i + 0.5f) / Size)), new Vector2(-Room / 2, 0));
        }
    }

    protected override void LateFrame()
    {
        stage ??= Host.Current.Scenes.Find<BattleStage>();
        var shift = stage?.ShiftBehind(Owner.Element!);
        letters.Active = shift is not null;
        if (shift is { } pixels)
            letters.Element!.Position = new Vector2(pixels / letters.Element.Canvas!.Scale, 0);
    }

    void Write(string text, Vector2 anchor, Vector2 offset)
    {
        var label = Kit.Caption(letters, text: text, align: TextAlign.Center, name: text);
        (label.Tint, label.Wraps) = (Look.Quiet, false);
        label.Owner.Element!.Place(anchor, anchor, new Vector2(0.5f), offset, new Vector2(Room + 8, Room));
    }
}
