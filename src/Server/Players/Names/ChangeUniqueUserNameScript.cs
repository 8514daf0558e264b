using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

sealed class ChangeUniqueUserNameScript(OwnNames names)
    : Script<ChangeUniqueUserName, ChangeUniqueUserName.Answer>
{
    protected override async Task<ChangeUniqueUserName.Answer> Run(Player player, ChangeUniqueUserName request)
    {
        if (!OwnNames.MayChange(player))
            return Fail(Reason.NoToken, "You need a token for that.");
        var isForced = request.ForceNameChange && !player.Record.HasOwnName;
        string[] wanted = isForced ? [request.Wanted, .. request.AlternativeNames ?? []] : [request.Wanted];
        return await names.Take(player, isForced, wanted) is { } name
            ? new ChangeUniqueUserName.Answer { Statistics = player.Record.Statistics, UniqueName = name }
            : Fail(Reason.NameTaken, "Somebody else has this name.");
    }

    static ChangeUniqueUserName.Answer Fail(int reason, string message) => new() { Failed = true, ReasonCode = reason, StatusMessage = message };
}
