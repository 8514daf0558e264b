namespace Quarvel.Corvane;

/// <summary>A moving effect on the plate (category 0) or on the portrait (category 1).</summary>
public sealed class PlateEffectData
{
    public const int NamePlateCategory = 0;
    public const int PortraitCategory = 1;

    public PlateEffectData(int id, int category) => (Id, Category) = (id, category);

    public PlateEffectData(Record dict)
    {
        var reader = new RecordReader(dict);
        (Id, Category) = (reader.Int("id", 0), reader.Int("cat", 0));
    }

    public int Id { get; }
    public int Category { get; }

    public Record ToDictionary() => new() { ["id"] = (long)Id, ["cat"] = (long)Category };
}
