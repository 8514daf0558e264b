using Brinewake.Line;

namespace Quarvel.Corvane;

public sealed partial class CloudBackendManager
{
    public override void ChangeDisplayName(string newDisplayName, Action<string> onSuccess, Action<ErrorDetails> onError)
    {
        if (OverrideProfileData)
            onSuccess(newDisplayName);
        else
            Call<ChangeName, ChangeName.Answer>(new(newDisplayName), told => onSuccess(told.PlayerName), onError);
    }

    public override void ChangeUniqueDisplayName(
        string newDisplayName, IReadOnlyList<string>? alternativeNames, bool forceRename, Action<string> onSuccess, Action<ErrorDetails> onError) =>
        line.Call(new ChangeUniqueUserName(newDisplayName, forceRename, alternativeNames?.ToArray()), answer => Take(
            answer, Told<ChangeUniqueUserName.Answer>.Read, told =>
            {
                var (result, all) = told;
                if (result.Failed is not null || result.UniqueName is not { } name)
                {
                    onError(BackendErrors.Of(new Answer(answer.Status, result.ReasonCode ?? Reason.None, Json.Write(all))));
                    return;
                }
                if (Answers.Standing.Renews(all, KeptDocument.PlayerName))
                    Kept.Agree(KeptDocument.PlayerName, new() { ["playerName"] = name });
                Answers.Standing.Read(all);
                onSuccess(name);
            }, onError));
}
