namespace Quarvel.Corvane.Interface;

/// <summary>Somebody who shall take part in a private tournament, and what he has answered.</summary>
public sealed class PlayerMatchEntry : PlayerEntry
{
    Picture iconPlayerReady = null!;

    public override void SelectEntry() => Kit.Choose(Owner, true);
    public override void DeselectEntry() => Kit.Choose(Owner, false);

    protected override void Created()
    {
        base.Created();
        iconPlayerReady = Kit.Sign(Owner, Icon.Check, Look.Gold, 26);
        iconPlayerReady.Owner.Name = "Ready";
    }

    protected override void ShowState(UserOnlineStateDisplay display)
    {
        var match = EliminationMatchData.Current;
        var isReady = match?.HostPlayerData?.Id == PlayerData!.Id || match?.IsPlayerReady(PlayerData) == true;
        iconPlayerReady.Owner.Active = isReady;
        if (isReady)
            display.Tell(Texts.Of("Tournaments/takes part"), Look.Gold);
        else if (EliminationMatchInvitations.GetRefusal(PlayerData.Id) is { } refusal)
            display.Tell(refusal, Look.Warning);
        else if (match?.IsPlayerInvited(PlayerData) == true)
            display.Tell(Texts.Of("Tournaments/was asked"), Look.Foam);
        else
            base.ShowState(display);
    }
}
