namespace Quarvel.Corvane;

/// <summary>Pictures of the player's own.</summary>
public sealed partial class CloudBackendManager
{
    public override void GetListOfCustomPortraits(Action<List<Record>> onSuccess, Action<ErrorDetails> onError) =>
        line.Call("GetCustomPortraitURLs", "{}", answer => Take(answer, static told => told, told =>
        {
            Answers.ReadStanding(told);
            onSuccess(new RecordReader(told).List("fileList").ConvertAll(Json.AsRecord));
        }, onError));

    public override void UploadPortraitTexture(Bitmap texture, int id, Action<string> onComplete, Action<ErrorDetails> onError) =>
        Call(new UploadFile(PortraitFile.Path, PortraitFile.NameOf(id), texture.ToPng()),
            static told => new RecordReader(told).Part("fileDetails").Text("cloudFilename") ?? "", onComplete, onError);

    public override void CheckUploadedTexture(
        string cloudFileName, bool useItem, Action<string, string> onComplete, Action<ErrorDetails> onError) =>
        line.Call("CheckUploadedTexture", Json.Write(new Record { ["filename"] = cloudFileName, ["useItem"] = useItem }), answer =>
            Take(answer, static told => told, told =>
            {
                Answers.ReadStanding(told);
                var reader = new RecordReader(told);
                var status = reader.Text("statusMessage") ?? "error";
                onComplete(status, reader.Text(status == "fail" ? "failCause" : "errorCode") ?? "");
            }, onError));

    public override void ChangeUserPictureURL(string newUrl, Action<string> onSuccess, Action<ErrorDetails> onError) =>
        Call(new ChangePicture(newUrl), static told => told, _ =>
        {
            Account.PictureURL = newUrl;
            onSuccess(newUrl);
        }, onError);
}
