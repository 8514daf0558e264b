using System.Globalization;
using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>
/// Universal blueprints that were found since the server last heard of it. They travel with each request that books a match or spends such
/// blueprints: as one batch, which stays as it is until an answer has come, so that the server can count it once.
/// </summary>
public static class FoundBlueprints
{
    /// <summary>Where they are stored.</summary>
    public const string CountKey = "fbc_unprocsd";
    public const string BatchKey = "fbc_batch";

    public static int Count => PlayerPrefsWrapper.GetInt(CountKey);

    public static void Add(int found) => PlayerPrefsWrapper.SetInt(CountKey, Count + found);

    /// <summary>Adds them to a request. Whoever gets a good answer calls <see cref="Confirm"/> with that request.</summary>
    public static void Tell(Record request)
    {
        if (Count <= 0)
            return;
        if (!PlayerPrefsWrapper.HasKey(BatchKey))
        {
            StoredDocument.Write(BatchKey, new Record
            {
                [Finds.AmountKey] = Count.ToString(CultureInfo.InvariantCulture), [Finds.IdKey] = CallId.New(),
            });
            PlayerPrefsWrapper.Save();
        }
        foreach (var (key, value) in StoredDocument.ReadRecord(BatchKey))
            request[key] = value;
    }

    /// <summary>The server has counted what came with this request. What was found since waits for the next one.</summary>
    public static void Confirm(Record request)
    {
        var batch = StoredDocument.ReadRecord(BatchKey);
        if (!batch.TryGetValue(Finds.IdKey, out var id) || !Equals(request.GetValueOrDefault(Finds.IdKey), id))
            return;
        PlayerPrefsWrapper.SaveTogether(() =>
        {
            PlayerPrefsWrapper.SetInt(CountKey, Math.Max(0, Count - QVHelper.SafeIntCast(request[Finds.AmountKey])));
            PlayerPrefsWrapper.DeleteKey(BatchKey);
        });
    }
}
