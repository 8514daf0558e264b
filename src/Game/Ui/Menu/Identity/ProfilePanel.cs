using PortraitFrame = Quarvel.Corvane.Frame;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// Who the player is: his plate, large, and beside it what he can wear on it. A tap tries a thing on at once; what is his he wears from then
/// on, the rest is paid together.
/// </summary>
public sealed partial class ProfilePanel : Panel, IKeepsState
{
    /// <summary>What is tried on and not the player's yet, by its kind.</summary>
    readonly Dictionary<string, IDecoration> wishes = [];

    public override string? TrackingId => "Profile";

    /// <summary>What is tried on stays on when the window turns.</summary>
    object IKeepsState.State
    {
        get => new TriedOn([.. wishes.Values], tried);
        set
        {
            var before = (TriedOn)value;
            foreach (var wish in before.Wishes)
                wishes[wish.Type] = wish;
            tried = before.Reward;
            ShowChoice();
            ShowRewards();
        }
    }

    /// <summary>News may lead to what the player can change about himself.</summary>
    public static void Link()
    {
        foreach (var name in (string[])["PortraitWindow", nameof(SelectPortraitWindow)])
            WindowManager.LinkedWindows[name] = static _ => SelectPortraitWindow.ShowWindow(WindowPriority.Alert);
        foreach (var name in (string[])["CountryWindow", nameof(SelectCountryWindow)])
            WindowManager.LinkedWindows[name] = static _ => SelectCountryWindow.ShowWindow(WindowPriority.Alert);
        WindowManager.LinkedWindows["EmblemListWindow"] = static _ => Open(AdornmentDesign.Emblem);
    }

    public override void PopIn(Action? callback = null)
    {
        MainNavBar.Show();
        FleetRepresentator.ShowFleet(false);
        Refresh();
        base.PopIn(callback);
    }

    /// <summary>Others, and his other devices, then see what he has chosen.</summary>
    public override void PopOut(Action? callback = null)
    {
        BAASManager.SynchronizeDecorations();
        wishes.Clear();
        tried = null;
        base.PopOut(callback);
    }

    protected override void Enabled()
    {
        BAASManager.On_LocalDataUpdated += Refresh;
        DecorationOffer.Changed += Refresh;
        Profile.On_ProfileAvatarChanged += OnAvatarChanged;
    }

    protected override void Disabled()
    {
        BAASManager.On_LocalDataUpdated -= Refresh;
        DecorationOffer.Changed -= Refresh;
        Profile.On_ProfileAvatarChanged -= OnAvatarChanged;
    }

    /// <summary>Frames and wings are shown around the player's face.</summary>
    void OnAvatarChanged(Avatar avatar) => ShowChoice();

    public void Choose(IDecoration item)
    {
        if (item.IsNew)
            item.MarkSeen();
        if (!item.IsOwned && !item.IsNullInstance)
        {
            // A second tap takes it off again.
            if (!wishes.Remove(item.Type, out var before) || before.Id != item.Id)
                wishes[item.Type] = item;
        }
        else
        {
            wishes.Remove(item.Type);
            (IsWorn(item) ? None(item) : item).Apply();
            PlayerPrefsWrapper.Save();
        }
        if (Shown(item.Type).Id == item.Id)
            SoundManager.PlayAdornmentSettles();
        else
            SoundManager.PlayMainButtonClick();
        ShowChoice();
    }

    /// <summary>At most one laurel is worn; a second tap takes it off.</summary>
    void Choose(LaurelType laurel)
    {
        Profile.SetActiveLaurel(Profile.Instance.ActiveLaurel == laurel ? LaurelType.None : laurel);
        PlayerPrefsWrapper.Save();
        SoundManager.PlayMainButtonClick();
        ShowChoice();
    }

    static bool IsWorn(IDecoration item) => WornOf(item.Type).Id == item.Id;

    static IDecoration WornOf(string kind) => kind switch
    {
        AdornmentDesign.Frame => Profile.Instance.ActiveFrame,
        AdornmentDesign.OuterFrame => Profile.Instance.ActiveOuterFrame,
        AdornmentDesign.Emblem => Profile.Instance.ActiveEmblem,
        _ => Profile.Instance.ActiveNamePlate,
    };

    static IDecoration None(IDecoration like) => like switch
    {
        PortraitFrame => new PortraitFrame(),
        OuterFrame => new OuterFrame(),
        Emblem => new Emblem(),
        _ => new NamePlate(),
    };

    sealed record TriedOn(IDecoration[] Wishes, IEventReward? Reward);
}
