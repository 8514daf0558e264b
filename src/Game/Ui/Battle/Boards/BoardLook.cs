using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// The dress of a board: lighter water, a net of thin lines, and a veil. The board that takes the shots is lit, and the other one
/// steps back behind its veil.
/// </summary>
sealed class BoardLook : Component
{
    const float WaterLift = -0.002f;
    const float LinesLift = -0.004f;

    /// <summary>Above the highest mast and every marker.</summary>
    const float VeilLift = -1.4f;
    const float Seconds = 0.4f;
    const float LitWater = 0.40f;
    const float CalmWater = 0.22f;
    const float LitLines = 0.62f;
    const float CalmLines = 0.34f;
    const float Veiled = 0.34f;
    static readonly Rgba shallow = new(0.10f, 0.42f, 0.58f);
    static readonly Rgba foam = new(0.50f, 0.83f, 0.91f);
    Sprite water = null!;
    Sprite veil = null!;
    LineGrid net = null!;
    bool? isUnderFire;

    /// <summary>None while nobody shoots at either board.</summary>
    public bool? IsUnderFire
    {
        get => isUnderFire;
        set
        {
            if (isUnderFire == value)
                return;
            isUnderFire = value;
            Tween.Kill(this);
            var (fromWater, fromLines, fromVeil) = (water.Tint.A, net.Color.A, veil.Tint.A);
            var (toWater, toLines, toVeil) = Light;
            Tween.Value(this, 0, 1, Seconds, way => Dye(
                float.Lerp(fromWater, toWater, way), float.Lerp(fromLines, toLines, way), float.Lerp(fromVeil, toVeil, way)));
        }
    }

    (float Water, float Lines, float Veil) Light => isUnderFire switch
    {
        true => (LitWater, LitLines, 0),
        false => (CalmWater, CalmLines, Veiled),
        null => (CalmWater, CalmLines, 0),
    };

    /// <summary>Ends the change of the light at once, for whoever takes a picture.</summary>
    public void Settle()
    {
        Tween.Kill(this);
        var (toWater, toLines, toVeil) = Light;
        Dye(toWater, toLines, toVeil);
    }

    public static BoardLook Dress(Grid board) => board.Owner.Add(new BoardLook());

    void Dye(float ofWater, float ofLines, float ofVeil)
    {
        (water.Tint, net.Color, veil.Tint) = (shallow.WithAlpha(ofWater), foam.WithAlpha(ofLines), Look.Ink.WithAlpha(ofVeil));
        veil.On = ofVeil > 0;
    }

    protected override void Created()
    {
        var board = Owner.Get<Grid>()!;
        var side = new Vector2(board.GridSize * board.TileSize);
        water = Part("Shallows", WaterLift).Add(new Sprite { Size = side, Tint = shallow.WithAlpha(CalmWater), Queue = Sea.Surface + 10 });
        // With low display settings the board hides its bending net; a still one of single lines takes its place.
        var isLow = Options.IsLowDisplaySettings;
        net = Part("Lines", LinesLift).Add(new LineGrid(board.GridSize, detail: isLow ? 1 : 3)
        {
            Color = foam.WithAlpha(CalmLines), LineWidth = 0.022f, ThickLineWidth = 0.05f, CellSize = board.TileSize,
            Queue = Sea.Surface + 20,
        });
        if (!isLow)
            board.SetVectorGrid(net);
        veil = Part("Veil", VeilLift).Add(new Sprite { Size = side, Tint = Rgba.Clear, Queue = 3300, On = false });

        SceneObject Part(string name, float lift) => new(name, Owner) { Pose = { Position = new Vector3(0, 0, lift) } };
    }
}
