using System.Globalization;
using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>
/// Universal blueprints and experience that were gained since the server last heard of it. They travel with each request that books a match or
/// spends such blueprints: as one batch, which stays as it is until an answer has come, so that the server can count it once.
/// </summary>
public static class FoundBlueprints
{
    /// <summary>Where they are stored.</summary>
    public const string CountKey = "fbc_unprocsd";
    public const string BatchKey = "fbc_batch";
    public const string ExperienceKey = "fbc_unprocxp";

    public static int Count => PlayerPrefsWrapper.GetInt(CountKey);

    public static int Experience => PlayerPrefsWrapper.GetInt(ExperienceKey);
    public static bool IsAnythingUntold => Count > 0 || Experience > 0;

    public static void AddExperience(int gained) => TellExperience(Experience + gained);

    /// <summary>For an account that knows of none yet: all that the player has brought along.</summary>
    public static void TellExperience(long all) => PlayerPrefsWrapper.SetInt(ExperienceKey, (int)Math.Clamp(all, 0, int.MaxValue));

    public static void Add(int found) => PlayerPrefsWrapper.SetInt(CountKey, Count + found);

    /// <summary>Adds them to a request. Whoever gets a good answer calls <see cref="Confirm"/> with that request.</summary>
    public static void Tell(Record request)
    {
        if (!IsAnythingUntold)
            return;
        if (!PlayerPrefsWrapper.HasKey(BatchKey))
        {
            StoredDocument.Write(BatchKey, new Record
            {
                [Finds.AmountKey] = Count.ToString(CultureInfo.InvariantCulture), [Finds.IdKey] = CallId.New(),
                [Finds.ExperienceKey] = Experience.ToString(CultureInfo.InvariantCulture),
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
            TellExperience(Experience - QVHelper.SafeIntCast(batch.GetValueOrDefault(Finds.ExperienceKey)));
            PlayerPrefsWrapper.DeleteKey(BatchKey);
        });
    }
}
