/*
 * Lists, uploads and checks the player's pictures, and sets the one he shows. These are separate
 * server calls; no method here starts the next, so the caller carries the cloud file name from
 * upload to check.
 */
namespace Quarvel.Corvane;

/// <summary>Pictures of the player's own.</summary>
public sealed partial class CloudBackendManager
{
    public override void GetListOfCustomPortraits(Action<List<Record>> onSuccess, Action<ErrorDetails> onError) =>
        Call("GetCustomPortraitURLs", [], told =>
        {
            Answers.ReadStanding(told);
            onSuccess(new RecordReader(told).List("fileList").ConvertAll(Json.AsRecord));
        }, onError);

    /// <summary>
    /// An answer without "cloudFilename" still completes, with an empty name, so the caller has to
    /// test for that.
    /// </summary>
    public override void UploadPortraitTexture(Bitmap texture, int id, Action<string> onComplete, Action<ErrorDetails> onError) =>
        Call(new UploadFile(PortraitFile.Path, PortraitFile.NameOf(id), texture.ToPng()),
            static told => new RecordReader(told).Part("fileDetails").Text("cloudFilename") ?? "", onComplete, onError);

    /// <summary>
    /// A status of "fail" also arrives through onComplete, with the fail cause as second text;
    /// other statuses bring the error code, or an empty text if there is none.
    /// </summary>
    public override void CheckUploadedTexture(
        string cloudFileName, bool useItem, Action<string, string> onComplete, Action<ErrorDetails> onError) =>
        Call<CheckUploadedTexture, CheckUploadedTexture.Answer>(new(cloudFileName, useItem), told =>
            onComplete(told.StatusMessage, (told.StatusMessage == "fail" ? told.FailCause : told.ErrorCode) ?? ""), onError);

    public override void ChangeUserPictureURL(string newUrl, Action<string> onSuccess, Action<ErrorDetails> onError) =>
        Call(new ChangePicture(newUrl), _ =>
        {
            // Set after the server has agreed and before the caller hears, so a failed call leaves
            // the old picture in place.
            Account.PictureURL = newUrl;
            onSuccess(newUrl);
        }, onError);
}
