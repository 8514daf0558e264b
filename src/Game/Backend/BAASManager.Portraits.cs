namespace Quarvel.Corvane;

/// <summary>Pictures of the player's own.</summary>
public abstract partial class BAASManager
{
    public virtual void GetListOfCustomPortraits(Action<IReadOnlyList<GetCustomPortraitUrls.Portrait>> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);
    public virtual void UploadPortraitTexture(Bitmap texture, int id, Action<string> onComplete, Action<ErrorDetails> onError) =>
        Refuse(onError);

    /// <summary>Asks whether an uploaded picture may be shown: "ok", "fail" with its cause, or "error" with a code.</summary>
    public virtual void CheckUploadedTexture(
        string cloudFileName, bool useItem, Action<string, string> onComplete, Action<ErrorDetails> onError) =>
        Refuse(onError);
    public virtual void ChangeUserPictureURL(string newUrl, Action<string> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
}
