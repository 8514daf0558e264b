/*
 * Keeps three numbers, the marker's id and the places of two colours in a list, and carries them
 * to and from a Record. Reading and writing both run through Visit, so the keys are spelled in one
 * place only. New objects come from the player's options, from a received record, or from the
 * default id.
 */
namespace Quarvel.Corvane;

/// <summary>A player's choice of how his hits look; it travels with his record, so that the opponent sees them too.</summary>
public sealed class HitMarkerData
{
    public const int DefaultId = 0;
    /// <summary>
    /// Place 14 in the list of CustomColorSettings, counted from 0, is "#d4523f".
    /// </summary>
    const int DefaultInactiveColor = 14;

    public HitMarkerData() { }
    /// <summary>
    /// The active colour stays at 0, the first of the list. The constructor without arguments
    /// leaves the inactive one at 0 too, so only this one brings in 14.
    /// </summary>
    public HitMarkerData(int id) => (Id, InactiveColorId) = (id, DefaultInactiveColor);
    public HitMarkerData(Record dict) => FromDictionary(dict);

    public int Id { get; set; }
    public int ActiveColorId { get; set; }
    public int InactiveColorId { get; set; }

    public static HitMarkerData CreateDefaultData() => new(DefaultId);

    public static HitMarkerData CreateLocalPlayerData() => new()
    {
        Id = Options.CustomizeOptions.HitMarkerId,
        ActiveColorId = Options.CustomizeOptions.IndexHitpointActiveColor,
        InactiveColorId = Options.CustomizeOptions.IndexHitpointInactiveColor,
    };

    public void FromDictionary(Record dict) => StoredFields.Read(RecordReader.Strict(dict), Visit);
    public Record ToDictionary() => StoredFields.Write(Visit);

    /// <summary>
    /// Hands the present value of each property to Number and stores what comes back. In a fresh
    /// object those present values are 0. Records of other players use the same keys, so a renamed
    /// key no longer matches theirs.
    /// </summary>
    void Visit(StoredFields fields)
    {
        Id = fields.Number("id", Id);
        ActiveColorId = fields.Number("aCid", ActiveColorId);
        InactiveColorId = fields.Number("iaCid", InactiveColorId);
    }
}
