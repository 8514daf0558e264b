/*
 * Lets the player try on plate effects and hit marks and buy the one tried on with event coins. A
 * tap on a tile leads to Choose, which wears an owned reward or keeps another one in tried.
 * ShowRewards then draws the plate, the price bar and the lists from that field. Unlock pays for
 * what tried holds, claims it, wears it and clears the field. BuildUnlocking has to run before
 * ShowRewards, whose ShowTried needs its rows; the two lists may still be missing then.
 */
using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>What costs event coins: effects for the plate, and marks for hits.</summary>
public sealed partial class ProfilePanel
{
    /// <summary>
    /// Stays null until BuildEffects has run, as hits does until BuildHits; FillRewards passes over
    /// a list that is null.
    /// </summary>
    RowList? effects;
    RowList? hits;
    SceneObject unlockingRow = null!;
    SceneObject triedThing = null!;
    PurchaseBar unlocking = null!;

    /// <summary>What the player tries on and does not own.</summary>
    IEventReward? tried;

    /// <summary>
    /// The tab of the event shop follows those of the kinds: with 5 kinds, at 0 to 4, this opens
    /// tab 5.
    /// </summary>
    public static void OpenEventShop() => Open(kinds.Length);

    static void Open(string kind) => Open(Array.FindIndex(kinds, known => known.Kind == kind));

    static void Open(int tab)
    {
        if (StartInterfaceManager.GetPanel(typeof(ProfilePanel)) is not ProfilePanel profile)
            return;
        // The tab is chosen before the panel opens; if the panel is already the current one, only
        // the tab changes.
        profile.tabs.Open(tab);
        if (CurrentPanel != profile)
            StartInterfaceManager.OpenPanel(profile);
    }

    public void Choose(IEventReward reward)
    {
        SoundManager.PlayMainButtonClick();
        // A second tap on the same reward takes it off again. Id and Type are compared together,
        // so an effect 3 and a mark 3 remain two things.
        if (!reward.IsAlreadyPurchased)
            tried = tried?.Id == reward.Id && tried.Type == reward.Type ? null : reward;
        else
        {
            tried = null;
            Wear(reward, takesOff: true);
        }
        ShowRewards();
    }

    /// <summary>A mark for hits is always worn, so only effects come off.</summary>
    static void Wear(IEventReward reward, bool takesOff)
    {
        // Id 0 takes an effect off and leaves the other category alone. If owned effect 7 is worn,
        // a tap sends 0 with its category; after a purchase takesOff is false, so 7 is sent in any
        // case.
        if (reward.IsHitPoint)
            HitMarkerChoice.Wear(reward.Id);
        else
            Profile.SetActivePlateEffect(new PlateEffectData(takesOff && IsWorn(reward) ? 0 : reward.Id, reward.CategoryId));
        PlayerPrefsWrapper.Save();
    }

    static bool IsWorn(IEventReward reward) => reward.Id == (reward.IsHitPoint ? Options.CustomizeOptions.HitMarkerId
        : reward.CategoryId == PlateEffectData.PortraitCategory
            ? Profile.Instance.ActivePortraitEffect.Id : Profile.Instance.ActiveNamePlateEffect.Id);

    void Unlock()
    {
        // The callback works on this local copy, so it claims what was paid for even if tried
        // changes during the wait.
        if (tried is not { } reward)
            return;
        ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        BAASManager.Instance.UnlockEventRewardWithCurrency(CurrencyType.EventCoins, reward, consumed =>
        {
            ProgressIndicatorWindow.Close(instantly: true);
            // Fewer than 1 coin consumed counts as a failed purchase: nothing is claimed, and
            // tried stays as it was.
            if (consumed < 1)
            {
                ErrorWindow.ShowNotEnoughEventCoinsWindow();
                return;
            }
            reward.Claim();
            Tracker.Instance.OnUnlockEventRewardWithCurrency(CurrencyType.EventCoins, reward.Type, reward.Id);
            Wear(reward, takesOff: false);
            BAASManager.SynchronizeDecorations();
            SoundManager.PlayPurchaseWithFreeBlueprints();
            tried = null;
            // The answer may come when the panel is gone. The reward is claimed and worn all the
            // same; only the drawing is left out.
            if (this.Alive() is not null)
                ShowRewards();
        }, static error =>
        {
            // After an error tried is kept, so the player can press the button again.
            ProgressIndicatorWindow.Close(instantly: true);
            ErrorWindow.ShowWindow(error, null);
        });
    }

    void BuildUnlocking(SceneObject parent)
    {
        unlockingRow = Kit.Row(parent, "Unlocking");
        triedThing = Kit.Row(unlockingRow, "Thing");
        unlocking = PurchaseBar.Make(
            unlockingRow, Icon.Star, "Windows/{amount} event coins are missing", "Balance of event coins", Unlock, "Unlock");
        unlocking.Owner.Sized(0, share: 1);
    }

    /// <summary>Whatever list is open, the player sees what he pays for, and a tap puts it back.</summary>
    void ShowTried()
    {
        // The card is built anew each time, so the one from the last call has to go first.
        triedThing.Find("Tried")?.Destroy();
        unlockingRow.Active = tried is not null;
        // With a cost of 300 and a balance of 120 the bar reports 180 missing and hides its
        // button.
        unlocking.Show(tried is not null, tried?.Cost ?? 0, EventCoinCurrency.Amount);
        if (tried is not { } reward)
            return;
        // The tap passes the tried reward to Choose again, which sets tried back to null.
        var card = BuildCard(triedThing, "Tried", WishHeight + 26, () => Choose(reward));
        ShowPicture(Kit.Box(card, "Thing", WishHeight - 16, WishHeight - 16), reward, WishHeight - 16);
        Kit.Sign(card, Icon.Close, Look.Quiet, 16);
    }

    void BuildEffects(SceneObject pane)
    {
        effects = Kit.Rows(pane, cellWidth: TileWidth, spacing: Look.Gap);
        FillRewards();
    }

    void BuildHits(SceneObject pane)
    {
        var colors = Kit.Row(pane, "Colors", Look.ButtonHeight);
        // The tiles take their colors when they are built, so ShowRewards has to build them again
        // after a choice.
        Kit.SecondaryButton(colors, "Windows/Color of hits", () => SelectHitpointColorWindow.ShowWindow(HitPointColorWindowType.ActiveHitPointColor, ShowRewards));
        Kit.SecondaryButton(colors, "Windows/Color of wrecks", () => SelectHitpointColorWindow.ShowWindow(HitPointColorWindowType.InactiveHitPointColor, ShowRewards));
        hits = Kit.Rows(pane, cellWidth: TileWidth, spacing: Look.Gap);
        FillRewards();
    }

    void ShowRewards()
    {
        // A reward that has become the player's by now must not be offered for a price.
        if (tried is { IsAlreadyPurchased: true })
            tried = null;
        // Each of the two effects on the plate is replaced only by a tried one of its own
        // category. A tried portrait effect leaves the worn name plate effect visible, and a tried
        // mark leaves both.
        foreach (var worn in (PlateEffectData[])[Profile.Instance.ActiveNamePlateEffect, Profile.Instance.ActivePortraitEffect])
            plate.SetPlateEffect(tried is { IsPlayerPlateEffect: true } && tried.CategoryId == worn.Category ? new(tried.Id, worn.Category) : worn);
        MakeRoomForPrices();
        ShowTried();
        FillRewards();
    }

    /// <summary>The player's own come first.</summary>
    void FillRewards()
    {
        Show(effects, PlayerPlateEffectIndex.Instance.GetList(nameplateEffects: true, portraitEffects: true));
        Show(hits, HitMarkerResourceSettings.Instance?.HitMarkerResourceData.Select(static marker => new HitMarkerReward(marker)) ?? []);

        void Show(RowList? list, IEnumerable<IEventReward> rewards)
        {
            // The order depends on ownership, so the list is emptied and sorted anew. An owned
            // reward of 500 stands before others of 100 and 300.
            list?.Clear();
            list?.Add(rewards.OrderByDescending(static reward => reward.IsAlreadyPurchased).ThenBy(static reward => reward.Cost),
                BuildReward, TileHeight * Scale);
        }
    }

    void BuildReward(SceneObject cell, IEventReward reward)
    {
        cell.Name = reward.Type + reward.Id;
        var tile = MakeTile(cell);
        // While something of this type is tried on, its tile is highlighted instead of the worn
        // one; Describe still names the worn one as worn.
        Kit.Choose(tile, tried is not null && tried.Type == reward.Type ? tried.Id == reward.Id : IsWorn(reward));
        var picture = Kit.Box(tile, "Picture");
        var isPlate = reward is { IsPlayerPlateEffect: true, CategoryId: PlateEffectData.NamePlateCategory };
        // A name plate effect gets a low, wide picture, 44 high and set 30 down instead of 6; the
        // others get a square.
        picture.Element!.Place(
            new(0.5f, 1), new(0.5f, 1), new(0.5f, 1), new(0, isPlate ? -30 : -6), isPlate ? new Vector2(PlateWidth, 44) : new(PictureSize));
        ShowPicture(picture, reward, PictureSize);
        Describe(tile, reward.Title, reward.IsAlreadyPurchased, IsWorn(reward), reward.Cost, Icon.Star);
        tile.Add(new Button()).Clicked += () => Choose(reward);
    }

    static void ShowPicture(SceneObject place, IEventReward reward, float size)
    {
        if (reward.IsHitPoint)
        {
            // A mark without an entry among the player's own is drawn in color 0.
            var marker = Profile.Instance.HitMarkers.Get(reward.Id);
            HitPointPicture.Make(place, reward.Id, marker?.ActiveColorId ?? 0, isActive: true, size - 14);
            return;
        }
        // Each on what is the player's own.
        if (reward.CategoryId == PlateEffectData.PortraitCategory)
            ShowFace(place, isRound: false, size);
        else
        {
            place.Add(new Picture { Tint = Look.Dim });
            var ground = Kit.Box(place, "Ground").Add(new PlateGround { IsMirrored = false });
            ground.Owner.Element!.Fill();
            // The image comes through a callback, so the ground is made first and stays without
            // one if the plate has no data.
            Profile.Instance.ActiveNamePlate.Data?.LoadMainSprite(image => ground.Image = image);
        }
        PlayerPlateEffectIndex.Instance.GetData(reward.Id)?.TemplateEffect.Make(place);
    }
}
