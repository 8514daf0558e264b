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
}
