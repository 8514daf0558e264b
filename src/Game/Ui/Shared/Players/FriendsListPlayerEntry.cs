/*
 * Adds a check mark to a player's row and switches it together with the row's chosen look. Init
 * ends unchosen, so a list whose player is still chosen must call SelectEntry after it.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>Somebody who can be chosen.</summary>
public sealed class FriendsListPlayerEntry : PlayerEntry
{
    Picture? selected;

    public override void Init(HumanPlayerData playerData)
    {
        base.Init(playerData);
        DeselectEntry();
    }

    public override void SelectEntry() => Show(isSelected: true);
    public override void DeselectEntry() => Show(isSelected: false);

    protected override void Created()
    {
        base.Created();
        selected = Kit.Sign(Owner, Icon.Check, Look.Action, 26);
        selected.Owner.Name = "Selected";
    }

    void Show(bool isSelected)
    {
        selected!.Owner.Active = isSelected;
        Kit.Choose(Owner, isSelected);
    }
}
