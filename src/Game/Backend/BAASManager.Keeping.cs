namespace Quarvel.Corvane;

/// <summary>The documents in which the server keeps the profile.</summary>
public abstract partial class BAASManager
{
    /// <summary>Reads one of the documents that the player has on the server.</summary>
    public virtual void LoadSingletonEntity(string entityType, Action<Record> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Each sends whatever has changed since the server last heard of it; what cannot go up now goes up later.</summary>
    public virtual void UploadBlacklist() { }
    public virtual void UploadPublicData() { }
    public virtual void UploadPrivateData() { }
    public virtual void UploadOpponentsMatchHistoryData() { }
    public virtual void UploadPaintJobInventoryData() { }

    /// <summary>The player has changed his saved placements.</summary>
    public static void OnFleetSetupPanelDataChanged() => Existing?.UploadPrivateData();

    /// <summary>The player owns or shows something else than before.</summary>
    public static void SynchronizeDecorations() => Existing?.UploadPrivateData();
}
