using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// Things that the player can wear, as tiles in lists. A tap tries one on; what is not his yet is shown with its price, and a tap puts it back.
/// </summary>
abstract class ProfileShop(PlayerPlate plate, bool isWide) : Component
{
    protected const float TileHeight = 168;
    protected const float PictureSize = 104;
    protected const float PlateWidth = 112;
    protected const float WishHeight = 56;
    readonly List<RowList> lists = [];

    /// <summary>Raised when the prices may need more room or less.</summary>
    public event Action? PricesChanged;

    /// <summary>Whether anything is tried on that is not the player's yet.</summary>
    public abstract bool HasPrice { get; }

    /// <summary>On which everything is tried on.</summary>
    protected PlayerPlate OwnPlate => plate;
    protected float Scale { get; private set; } = 1;

    /// <summary>Three stand beside each other.</summary>
    float TileWidth => isWide ? 132 * Scale : 170;

    /// <summary>Shows what is worn and what is tried on, on the plate and in all lists.</summary>
    public abstract void Show();

    /// <summary>Makes all tiles so many times as large as usual.</summary>
    public void Enlarge(float scale)
    {
        if (scale == Scale)
            return;
        Scale = scale;
        foreach (var list in lists)
            list.CellWidth = TileWidth;
        Fill();
    }

    protected abstract void Fill();
    protected void TellPrices() => PricesChanged?.Invoke();

    protected RowList MakeList(SceneObject pane)
    {
        var list = Kit.Rows(pane, cellWidth: TileWidth, spacing: Look.Gap);
        lists.Add(list);
        return list;
    }

    /// <summary>Fills the cell, with all that stands on it as much larger as the tile is.</summary>
    protected SceneObject MakeTile(SceneObject cell)
    {
        var tile = Kit.Tray(cell);
        var reach = new Vector2(0.5f / Scale);
        tile.Element!.Place(new Vector2(0.5f) - reach, new Vector2(0.5f) + reach, new(0.5f), default, default);
        tile.Pose.Scale = new Vector3(Scale);
        return tile;
    }

    /// <summary>What is worn around a portrait shows best on the player's own.</summary>
    protected static void ShowFace(SceneObject picture, bool isRound, float size = PictureSize)
    {
        var face = Kit.Picture(picture, null, name: "Face");
        face.Owner.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, new((size / 2) + 6));
        face.Mode = isRound ? PictureMode.Disc : PictureMode.Stretched;
        (Profile.Instance.ActiveAvatar ?? new Avatar()).SetAvatar(image => face.Image = image);
    }

    /// <summary>The foot of a tile: the name of the thing, and below it how the player stands to it.</summary>
    protected static void Describe(SceneObject tile, string title, bool isOwned, bool isWorn, int cost, Icon currency)
    {
        var name = Kit.Subtitle(tile, text: title, align: TextAlign.Center, name: "Name");
        (name.Style, name.Overflow, name.Wraps) = (Look.Subtitle with { Size = 20 }, TextOverflow.Shrink, false);
        name.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 30), new(-12, 26));
        var standing = Kit.Row(tile, "Standing", spacing: 6);
        standing.Get<Row>()!.Align = new(0.5f);
        standing.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 7), new(-12, 22));
        if (!isOwned)
            Kit.Sign(standing, currency, Look.Foam, 18);
        var price = Kit.Note(standing, text: isOwned ? Texts.Of(isWorn ? "Windows/Worn" : "Windows/Yours") : QVHelper.GetScoreFormat(cost), name: "Price");
        price.Wraps = false;
        price.Tint = isOwned ? Look.Foam : Look.Gold;
    }

    /// <summary>One of the things that the player would pay for.</summary>
    protected static SceneObject BuildCard(SceneObject parent, string name, float width, Action putBack)
    {
        var card = Kit.Hollow(parent, height: WishHeight, name: name).Sized(width);
        card.Get<Plate>()!.TakesTouches = true;
        card.Add(new Row { Padding = new(6, 4, 10, 4), Spacing = 6, Stretches = false, Align = new(0, 0.5f) });
        card.Add(new Button()).Clicked += putBack;
        card.Get<Button>()!.Explained("Windows/Put it back");
        return card;
    }
}
