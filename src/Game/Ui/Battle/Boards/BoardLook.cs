using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Dresses a board: lighter water and a net of thin lines.</summary>
static class BoardLook
{
    const float WaterLift = -0.002f;
    const float LinesLift = -0.004f;
    static readonly Rgba shallow = new(0.10f, 0.42f, 0.58f, 0.22f);
    static readonly Rgba lines = new(0.50f, 0.83f, 0.91f, 0.34f);

    public static void Dress(Grid board)
    {
        var side = board.GridSize * board.TileSize;
        Part("Shallows", WaterLift).Add(new Sprite { Size = new Vector2(side), Tint = shallow, Queue = Sea.Surface + 10 });
        // With low display settings the board hides its bending net; a still one of single lines takes its place.
        var isLow = Options.IsLowDisplaySettings;
        var net = Part("Lines", LinesLift).Add(new LineGrid(board.GridSize, detail: isLow ? 1 : 3)
        {
            Color = lines, LineWidth = 0.022f, ThickLineWidth = 0.05f, CellSize = board.TileSize, Queue = Sea.Surface + 20,
        });
        if (!isLow)
            board.SetVectorGrid(net);

        SceneObject Part(string name, float lift) => new(name, board.Owner) { Pose = { Position = new Vector3(0, 0, lift) } };
    }
}
