namespace Quarvel.Corvane.Interface;

public sealed partial class PlayerPlate
{
    /// <summary>Everything that a player wears. Who must not be recognised wears nothing.</summary>
    public void SetDecoration(PlayerData player)
    {
        var isBare = IsEncryptedView && RemoteConfigManager.RadioSilenceObfuscateDecorations;
        SetNamePlate(isBare ? null : new NamePlate(player.NameplateId));
        SetFrame(isBare ? null : new Frame(player.FrameId));
        SetOuterFrame(isBare ? null : new OuterFrame(player.OuterFrameId));
        SetEmblem(isBare ? null : new Emblem(player.EmblemId));
        SetPlateEffect(new PlateEffectData(player.NameplateEffectId, PlateEffectData.NamePlateCategory));
        SetPlateEffect(new PlateEffectData(player.PortraitEffectId, PlateEffectData.PortraitCategory));
    }

    /// <summary>Effect 0 of a category takes off the one that is there. Who must not be recognised, or wants none, sees none.</summary>
    public void SetPlateEffect(PlateEffectData effect)
    {
        var container = effect.Category == PlateEffectData.NamePlateCategory ? containerNameplateEffect : containerPortraitEffect;
        foreach (var old in container.Children.ToArray())
            old.Destroy();
        var effects = PlayerPlateEffectIndex.Instance;
        if (effects.HasData(effect.Id) && Options.GameOptions.EnablePlayerPlateEffects && !IsEncryptedView)
            effects.GetData(effect.Id)!.TemplateEffect.Make(container);
    }

    public void SetNamePlate(NamePlate? namePlate)
    {
        // The ground is no picture: it cuts and darkens what it shows.
        (ground.Image, ground.Tint) = (null, namePlate?.Data?.Tint ?? Rgba.White);
        namePlate?.Data?.LoadMainSprite(image => ground.Image = image);
    }

    public void SetFrame(Frame? frame)
    {
        (frame ?? new Frame()).LoadOnImageTarget(imageFrame);
        border.On = !imageFrame.On;
        imagePortrait.Mode = frame?.Data is { IsRound: true } ? PictureMode.Disc : PictureMode.Stretched;
    }

    public void SetOuterFrame(OuterFrame? outerFrame) => (outerFrame ?? new OuterFrame()).LoadOnImageTarget(imageWings);

    public void SetEmblem(Emblem? emblem)
    {
        (emblem ?? new Emblem()).LoadOnImageTarget(imageEmblem);
        ArrangeTexts();
    }

    public void SetAvatar(Avatar? avatar) => LatestImage.Show(imagePortrait, answer =>
        (avatar ?? new Avatar()).SetAvatar(image => answer(IsEncryptedView ? Hide(image) : image)));

    protected override void Created()
    {
        Profile.On_ProfileDisplayNameChanged += FollowName;
        Profile.On_ProfileAvatarChanged += FollowAvatar;
        Profile.On_ProfileCountryFlagChanged += FollowFlag;
        Profile.OnProfileEmblemChanged += FollowEmblem;
        Profile.OnProfileFrameChanged += FollowFrame;
        Profile.OnProfileOuterFrameChanged += FollowOuterFrame;
        Profile.OnProfileNamePlateChanged += FollowNamePlate;
        Profile.OnPlateEffectChanged += FollowPlateEffect;
        Profile.OnProfileLaurelTypeChanged += FollowLaurel;
        RadioSilenceManager.Lifted += RevealOpponent;
    }

    protected override void Destroyed()
    {
        Profile.On_ProfileDisplayNameChanged -= FollowName;
        Profile.On_ProfileAvatarChanged -= FollowAvatar;
        Profile.On_ProfileCountryFlagChanged -= FollowFlag;
        Profile.OnProfileEmblemChanged -= FollowEmblem;
        Profile.OnProfileFrameChanged -= FollowFrame;
        Profile.OnProfileOuterFrameChanged -= FollowOuterFrame;
        Profile.OnProfileNamePlateChanged -= FollowNamePlate;
        Profile.OnPlateEffectChanged -= FollowPlateEffect;
        Profile.OnProfileLaurelTypeChanged -= FollowLaurel;
        RadioSilenceManager.Lifted -= RevealOpponent;
    }

    void FollowName(string name) => Follow(SetDisplayName, name);
    void FollowAvatar(Avatar avatar) => Follow(SetAvatar, avatar);
    void FollowFlag(string code) => Follow(SetCountry, code);
    void FollowFrame(Frame frame) => Follow(SetFrame, frame);
    void FollowOuterFrame(OuterFrame outerFrame) => Follow(SetOuterFrame, outerFrame);
    void FollowLaurel(LaurelType laurelType) => Follow(SetLaurel, laurelType);
    void FollowPlateEffect(PlateEffectData effect) => Follow(SetPlateEffect, effect);

    // The record is as long as these two leave room for.
    void FollowEmblem(Emblem emblem) => Follow(
        worn =>
        {
            playerData!.EmblemId = worn.Id;
            SetEmblem(worn);
            SetStatistics(playerData);
        }, emblem);

    void FollowNamePlate(NamePlate namePlate) => Follow(
        worn =>
        {
            playerData!.NameplateId = worn.Id;
            SetNamePlate(worn);
            SetStatistics(playerData);
        }, namePlate);

    /// <summary>What the player changes about himself shows on each plate of his.</summary>
    void Follow<T>(Action<T> set, T value)
    {
        if (!IsOpponent)
            set(value);
    }
}
