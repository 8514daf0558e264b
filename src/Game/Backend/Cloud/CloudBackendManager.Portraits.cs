namespace Quarvel.Corvane;

/// <summary>Pictures of the player's own.</summary>
public sealed partial class CloudBackendManager
{
    public override void GetListOfCustomPortraits(Action<IReadOnlyList<GetCustomPortraitUrls.Portrait>> onSuccess, Action<ErrorDetails> onError) =>
        Call<GetCustomPortraitUrls, GetCustomPortraitUrls.Answer>(new(), told => onSuccess(told.FileList), onError);

    public override void UploadPortraitTexture(Bitmap texture, int id, Action<string> onComplete, Action<ErrorDetails> onError) =>
        Call<UploadFile, UploadedFile>(new(PortraitFile.Path, PortraitFile.NameOf(id), texture.ToPng()),
            told => onComplete(told.FileDetails.CloudFilename), onError);

    public override void CheckUploadedTexture(
        string cloudFileName, bool useItem, Action<string, string> onComplete, Action<ErrorDetails> onError) =>
        Call<CheckUploadedTexture, CheckUploadedTexture.Answer>(new(cloudFileName, useItem), told =>
            onComplete(told.StatusMessage, (told.StatusMessage == "fail" ? told.FailCause : told.ErrorCode) ?? ""), onError);

    public override void ChangeUserPictureURL(string newUrl, Action<string> onSuccess, Action<ErrorDetails> onError) =>
        Call(new ChangePicture(newUrl), () =>
        {
            Account.PictureURL = newUrl;
            onSuccess(newUrl);
        }, onError);
}
