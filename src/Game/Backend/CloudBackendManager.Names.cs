/*
 * Asks the server for a new display name and takes over the one it grants. A refusal inside a good
 * answer is turned into an error.
 */
namespace Quarvel.Corvane;

public sealed partial class CloudBackendManager
{
    public override void ChangeUniqueDisplayName(
        string newDisplayName, IReadOnlyList<string>? alternativeNames, bool forceRename, Action<string> onSuccess, Action<ErrorDetails> onError)
    {
        var request = new Record
        {
            ["name"] = newDisplayName, ["forceNameChange"] = forceRename, ["alternativeNames"] = alternativeNames?.ToList<object?>(),
        };
        line.Call("ChangeUniqueUserName", Json.Write(request), answer => Take(answer, static told => told, told =>
        {
            // The "failed" key counts whatever its value, and so does a "uniqueName" that is
            // absent or no text.
            if (told.ContainsKey("failed") || told.GetValueOrDefault("uniqueName") is not string name)
            {
                onError(BackendErrors.Of(new Answer(answer.Status, new RecordReader(told).Int("reason_code", Reason.None), Json.Write(told))));
                return;
            }
            // Keeps the server's name, not the requested one, since the two may differ.
            Kept.Agree(KeptDocument.PlayerName, new() { ["playerName"] = name });
            Answers.ReadStanding(told);
            onSuccess(name);
        }, onError));
    }
}
