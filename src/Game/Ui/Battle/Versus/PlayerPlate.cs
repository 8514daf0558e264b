using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A player as others see him: portrait, name, rank, and what he has won.</summary>
public sealed class PlayerPlate : Component
{
    const float DurationTransition = 0.5f;
    const float PortraitSize = 54;
    static readonly Vector2 flagSize = new(27, 18);
    readonly Picture frame;
    readonly Picture imagePortrait;
    readonly Picture imageFlag;
    readonly Label textDisplayName;
    readonly Label textRank;
    Vector2? onscreenPosition;
    PlayerData? playerData;

    PlayerPlate(SceneObject card, bool isMirrored)
    {
        var side = isMirrored ? 1f : 0f;
        var align = isMirrored ? TextAlign.Right : TextAlign.Left;
        var portrait = Kit.Box(card, "Portrait");
        portrait.Element!.Place(new(side, 0.5f), new(side, 0.5f), new(side, 0.5f), new(isMirrored ? -12 : 12, 0), new(PortraitSize + 4));
        frame = portrait.Add(new Picture());
        imagePortrait = Kit.Picture(portrait, null);
        imagePortrait.Owner.Element!.Fill(2, 2, 2, 2);
        var texts = Kit.Box(card, "Texts");
        var (near, far) = (PortraitSize + 30, 12f);
        texts.Element!.Fill(isMirrored ? far : near, 8, isMirrored ? near : far, 6);
        textDisplayName = Kit.Typed(texts, align: align);
        textDisplayName.Owner.Element!.Place(new(0, 0.44f), Vector2.One, new(side, 0.5f), Vector2.Zero, new(-flagSize.X - 8, 0));
        imageFlag = Kit.Picture(texts, null, name: "Flag");
        imageFlag.Owner.Element!.Place(new(1 - side, 0.72f), new(1 - side, 0.72f), new(1 - side, 0.5f), Vector2.Zero, flagSize);
        textRank = Kit.Note(texts, text: "", align: align, name: "Rank");
        (textRank.Wraps, textRank.Overflow) = (false, TextOverflow.Ellipsis);
        textRank.Owner.Element!.Place(Vector2.Zero, new(1, 0.44f), new(0.5f), Vector2.Zero, Vector2.Zero);
    }

    public bool IsOpponent => playerData is not { IsLocalPlayer: true };

    /// <summary>A mirrored plate has its portrait at the right.</summary>
    public static PlayerPlate Make(SceneObject parent, bool isMirrored = false, string name = "Plate")
    {
        var card = Kit.Tray(parent, name: name);
        return card.Add(new PlayerPlate(card, isMirrored));
    }

    public void Init(PlayerData playerData, GameType gameType)
    {
        this.playerData = playerData;
        SetDisplayName(playerData.IsLocalPlayer ? Profile.DisplayName : playerData.Name ?? "");
        textRank.Text = Describe(playerData, gameType);
        frame.Tint = playerData.IsLocalPlayer ? Look.Go : Look.Alarm;
        SetAvatar(playerData.Avatar);
        SetCountryFlag(playerData.CountryFlag);
    }

    public void SetDisplayName(string name) => textDisplayName.Text = name;

    /// <summary>Who has no country, such as the computer's captains, sails without a flag.</summary>
    public void SetCountryFlag(string? code)
    {
        imageFlag.Owner.Active = !string.IsNullOrEmpty(code);
        imageFlag.Image = string.IsNullOrEmpty(code) ? null : QVHelper.GetCountryFlag(code);
    }

    /// <summary>A picture that comes late never covers a newer choice.</summary>
    public void SetAvatar(Avatar? avatar)
    {
        var asked = playerData;
        (avatar ?? new Avatar()).SetAvatar(image =>
        {
            if (!IsDestroyed && ReferenceEquals(asked, playerData))
                imagePortrait.Image = image;
        });
    }

    public void SetOffscreen()
    {
        onscreenPosition ??= Owner.Element!.Position;
        Owner.Active = false;
    }

    public void PopIn()
    {
        var element = Owner.Element!;
        if (Owner.Active)
            return;
        Owner.Active = true;
        var rest = onscreenPosition ?? element.Position;
        Tween.Kill(Owner);
        element.Position = rest + new Vector2(0, element.Height * 1.5f);
        element.SlideTo(rest, DurationTransition).With(Ease.OutCubic);
    }

    public void PopOut()
    {
        Tween.Kill(Owner);
        Owner.Active = false;
    }

    /// <summary>The layout has moved the plate.</summary>
    public void PutInto(Area place)
    {
        Tween.Kill(Owner);
        Owner.Element!.PutInto(place);
        onscreenPosition = Owner.Element.Position;
    }

    protected override void Created()
    {
        Profile.On_ProfileDisplayNameChanged += FollowName;
        Profile.On_ProfileAvatarChanged += FollowAvatar;
        Profile.On_ProfileCountryFlagChanged += FollowFlag;
    }

    protected override void Destroyed()
    {
        Profile.On_ProfileDisplayNameChanged -= FollowName;
        Profile.On_ProfileAvatarChanged -= FollowAvatar;
        Profile.On_ProfileCountryFlagChanged -= FollowFlag;
    }

    void FollowName(string name)
    {
        if (!IsOpponent)
            SetDisplayName(name);
    }

    void FollowAvatar(Avatar avatar)
    {
        if (!IsOpponent)
            SetAvatar(avatar);
    }

    void FollowFlag(string code)
    {
        if (!IsOpponent)
            SetCountryFlag(code);
    }

    static string Describe(PlayerData player, GameType gameType)
    {
        if (player is AIPlayerData computer)
            return LocalizeHelper.Localize(computer.Difficulty, LocalizeType.Name);
        if (player is not HumanPlayerData human)
            return "";
        var rank = RuleSetSettings.GetLocalizedRankTitle(human.GetRank());
        if (human.ShortStatistics is not { } record || gameType == GameType.MultiPlayerHotSeated)
            return rank;
        return rank + " · " + Texts.Of("{won} won, {lost} lost", ("won", Number("gw")), ("lost", Number("gl")));

        int Number(string key) => QVHelper.SafeIntCast(record.GetValueOrDefault(key));
    }
}
