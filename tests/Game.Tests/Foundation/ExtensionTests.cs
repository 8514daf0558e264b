using System.Numerics;

namespace Quarvel.Corvane.Tests.Foundation;

public sealed class ExtensionTests : GameTest
{
    [Fact]
    public void Records_take_optional_values_only_when_they_are_set()
    {
        var record = new Record { ["kept"] = "old" };
        record.AddOrReplace("kept", null);
        record.AddIfTrue("no", false);
        record.AddIfHasContent("empty", new Record());
        record.AddIfNotZero("zero", 0);
        record.AddIfNotZero("", 5);
        record.AddIfNotZero("cancelled", [1, -1]);
        record.AddIfNotZero("sum", [int.MaxValue, 1]);
        record.AddIfTrue("yes", true);
        Assert.Equal("""{"kept":"old","sum":[2147483647,1],"yes":true}""", Json.Write(record));
    }

    /// <summary>Each that is looked up and taken out by itself moves all that follow it, and strangers send thousands.</summary>
    [Fact]
    public void A_record_lets_go_of_all_that_it_need_not_keep_at_once()
    {
        var asked = 0;
        var record = new Record(EqualityComparer<string>.Create(string.Equals, key =>
        {
            asked++;
            return key.GetHashCode(StringComparison.Ordinal);
        }));
        for (var number = 0; number < 1000; number++)
            record.Add($"{number}", null);
        asked = 0;
        record.KeepOnly("7", "none");
        Assert.Equal(["7"], record.Keys);
        Assert.InRange(asked, 0, 10);
    }

    [Fact]
    public void Lists_and_arrays_change_as_asked()
    {
        Assert.Equal(["a", "b"], new List<string> { "a" }.AddUnique("b").AddUnique("a"));
        Assert.Equal([7, 1, 2], new[] { 1, 2 }.AddItemToArray(7));
        Assert.Equal([1, 3], new[] { 1, 2, 3 }.DeleteItemAtIndex(1));
    }

    [Theory]
    [InlineData(100, 100, 0, 0, 100, 50)]
    [InlineData(100, 200, 90, 0, 200, 100)]
    [InlineData(400, 100, 0, 0.5, 100, 50)]
    public void A_picture_fits_its_parent(float width, float height, float angle, float padding, float fittedWidth, float fittedHeight)
    {
        var picture = Shown(width, height, angle);
        Assert.Equal(new Vector2(fittedWidth, fittedHeight), picture.SizeToParent(padding));
    }

    [Theory]
    [InlineData(0, false, 160, 80)]
    [InlineData(0, true, 380, 190)]
    [InlineData(90, false, 80, 40)]
    public void A_picture_fits_its_parent_less_a_border(float angle, bool prefersWidth, float fittedWidth, float fittedHeight)
    {
        var picture = Shown(400, 100, angle);
        Assert.Equal(new Vector2(fittedWidth, fittedHeight), picture.SizeToParentWithBorder(10, prefersWidth));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    public void A_new_pivot_leaves_an_element_where_it_is(float angle)
    {
        var element = Shown(300, 200, angle).Owner.Element!.Place(new(0), new(1), new(0.5f), new(10, 20), new(-50));
        element.Pose.Scale = new Vector3(2, 3, 1);
        var corner = element.Pose.ToWorld(new Vector3(element.Area.Min, 0));
        element.SetPivot(new Vector2(0.1f, 1));
        Assert.Equal(0, Vector3.Distance(corner, element.Pose.ToWorld(new Vector3(element.Area.Min, 0))), 3);
    }

    [Fact]
    public void A_grid_counts_its_rows()
    {
        var grid = Shown(330, 300, 0).Owner;
        grid.Add(new GridLayout { CellSize = new Vector2(50), Columns = 3 });
        for (var i = 0; i < 7; i++)
            new SceneObject($"Cell {i}", grid) { Active = i != 6 }.Add(new Element());
        Step();
        Assert.Equal(2, grid.Get<GridLayout>()!.GetRowCount());
    }

    [Fact]
    public void Models_that_share_a_material_share_its_copy()
    {
        var root = new SceneObject();
        var material = new Material();
        var models = Enumerable.Range(0, 2).Select(_ => new SceneObject("Part", root).Add(new Model3D { Material = material })).ToArray();
        EngineExtensions.ChangeRenderQueueInMaterialsRecursively(root, 3100);
        Assert.Same(models[0].Material, models[1].Material);
        Assert.Equal((3100, 2000), (models[0].Material.Queue, material.Queue));
    }

    /// <summary>A picture twice as wide as high in a parent of this size.</summary>
    static Picture Shown(float width, float height, float angle)
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add(new Canvas());
        var parent = new SceneObject("Parent", canvas);
        parent.Add(new Element()).Size = new Vector2(width, height);
        var child = new SceneObject("Picture", parent) { Pose = { Angles = new Vector3(0, 0, angle) } };
        child.Add(new Element());
        return child.Add(new Picture { Image = new PixelImage(new Bitmap(200, 100)) });
    }
}
