/*
 * Shows one player on a card and keeps it current. Make builds the card and its two rows of text;
 * Init then stores the player and game type and fills every part, and has to run before the plate
 * follows the profile. Created subscribes to profile changes and to the end of radio silence, and
 * Destroyed undoes this; the profile handlers act only on the local player's plate. SetOffscreen,
 * PopIn and PutInto share onscreenPosition, the place where a slide ends.
 */
using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A player as others see him: portrait, name, rank, and what he has won.</summary>
public sealed partial class PlayerPlate : Component
{
    const float DurationTransition = 0.5f;
    const float PortraitSize = 54;
    const float StreakWidth = 46;
    const float RankSize = 22;
    static readonly Vector2 flagSize = new(27, 18);
    readonly Picture frame;
    readonly Picture imagePortrait;
    readonly Picture imageFlag;
    readonly SceneObject upper;
    readonly SceneObject lower;
    readonly Label textDisplayName;
    readonly Label textStats;
    readonly Picture imageRank;
    readonly OnFireText onFire;
    /// <summary>
    /// Null until SetOffscreen or PutInto has stored a place; PopIn then falls back on where the
    /// element stands.
    /// </summary>
    Vector2? onscreenPosition;
    PlayerData? playerData;
    GameType gameType;

    PlayerPlate(SceneObject card, bool isMirrored, bool isLarge)
    {
        // Serves as both anchors and the pivot, so the portrait hugs the left edge at 0 and the
        // right edge at 1, moved 12 inwards.
        var side = isMirrored ? 1f : 0f;
        var align = isMirrored ? TextAlign.Right : TextAlign.Left;
        var portrait = Kit.Box(card, "Portrait");
        portrait.Element!.Place(new(side, 0.5f), new(side, 0.5f), new(side, 0.5f), new(isMirrored ? -12 : 12, 0), new(PortraitSize + 4));
        frame = portrait.Add(new Picture());
        imagePortrait = Kit.Picture(portrait, null);
        // The box measures 54 + 4 = 58, so a margin of 2 on each side leaves 54 for the picture
        // and lets the frame's tint show as a border.
        imagePortrait.Owner.Element!.Fill(2, 2, 2, 2);
        var texts = Kit.Box(card, "Texts");
        // The portrait box spans 12 to 70 from its edge; texts that start at 84 keep a gap of 14.
        var (near, far) = (PortraitSize + 30, 12f);
        texts.Element!.Fill(isMirrored ? far : near, 8, isMirrored ? near : far, 6);
        upper = Line("Upper", 0.44f, 1);
        textDisplayName = Kit.Typed(upper, align: align).Sized(0, share: 1);
        // Needs upper to exist, and comes before the flag is made so that a small plate has the
        // streak between name and flag.
        onFire = Streak();
        imageFlag = Kit.Picture(upper, null, flagSize.X, flagSize.Y, "Flag");
        silence = Kit.Sign(upper, Icon.Mute, Look.Alarm, flagSize.Y);
        silence.Explained("Radio silence");
        lower = Line("Lower", 0, 0.44f);
        imageRank = Kit.Picture(lower, null, RankSize, RankSize, "Rank");
        textStats = Kit.Note(lower, text: "", align: align, name: "Record").Sized(0, share: 1);
        (textStats.Wraps, textStats.Overflow) = (false, TextOverflow.Shrink);
        // The order is that seen from the portrait.
        foreach (var part in isMirrored ? upper.Children.Concat(lower.Children).ToArray() : [])
            part.SiblingIndex = 0;

        // The bounds are shares of the height of the texts: the lower row ends at 0.44, where the
        // upper one begins.
        SceneObject Line(string name, float from, float to)
        {
            var line = Kit.Row(texts, name, spacing: 6);
            line.Element!.Place(new(0, from), new(1, to), new(0.5f), default, default);
            return line;
        }

        OnFireText Streak()
        {
            var place = Kit.Box(isLarge ? texts : upper, "On fire", StreakWidth, flagSize.Y + 8);
            if (isLarge)
            {
                // On a large plate the streak belongs to no row, so nothing there makes room for
                // it. It starts at the edge away from the portrait and moves 27 + 16 = 43 inwards,
                // past the flag: -43 on a plain plate, 43 on a mirrored one.
                var besideFlag = (flagSize.X + 16) * (isMirrored ? 1 : -1);
                place.Element!.Place(new(1 - side, 0), new(1 - side, 1), new(1 - side, 0.5f), new(besideFlag, 0), new(130, 0));
            }
            return place.Add(new OnFireText { IsShort = !isLarge });
        }
    }

    /// <summary>
    /// Also true while there is no player data, so profile changes before Init are ignored.
    /// </summary>
    public bool IsOpponent => playerData is not { IsLocalPlayer: true };

    /// <summary>A mirrored plate has its portrait at the right; a large one has room for all words about a streak.</summary>
    public static PlayerPlate Make(SceneObject parent, bool isMirrored = false, string name = "Plate", bool isLarge = false)
    {
        var card = Kit.Tray(parent, name: name);
        return card.Add(new PlayerPlate(card, isMirrored, isLarge));
    }

    /// <param name="animateRadioSilent">Whether the signs in place of a hidden name move.</param>
    public void Init(PlayerData playerData, GameType gameType, bool animateRadioSilent = false)
    {
        (this.playerData, this.gameType) = (playerData, gameType);
        silence.Owner.Active = IsEncryptedView;
        SetDisplayName(playerData.IsLocalPlayer ? Profile.DisplayName : playerData.Name ?? "");
        UnsettledText.Set(textDisplayName, IsEncryptedView && animateRadioSilent);
        textStats.Text = Describe(playerData);
        // The cast gives null for a computer player, which hides the rank.
        ShowRank(playerData as HumanPlayerData);
        // Of whom there is nothing to tell, the name stands in the middle.
        lower.Active = textStats.Text.Length > 0;
        // The rank lies in the lower row too, so a person without statistics shows neither. The
        // anchor is set both ways because a later Init may bring the row back.
        upper.Element!.AnchorMin = new(0, lower.Active ? 0.44f : 0);
        // Neither of two people at one screen, nor of a recording, is the enemy of who looks at it.
        var isNeutral = gameType is GameType.MultiPlayerHotSeated or GameType.None;
        // The local player is tested first and keeps his colour even in a neutral game.
        frame.Tint = playerData.IsLocalPlayer ? Look.Go : isNeutral ? Look.Steel : Look.Alarm;
        // Clears the streak of an earlier Init. SetOnFire has to follow the tint above, since it
        // replaces it with the flame colour.
        onFire.Owner.Active = false;
        if (playerData is HumanPlayerData { IsOnFire: true } hot)
            SetOnFire(hot.RunningWinsInARow);
        SetAvatar(playerData.Avatar);
        SetCountryFlag(playerData.CountryFlag);
    }

    /// <summary>The record of the person before the screen now counts the match that has ended.</summary>
    public void InitAfterMatch(Player player) =>
        Init(player.IsMe ? Profile.GetPlayerData(GameSetup.Instance.FleetSetupType) : player.PlayerData, GameSetup.Instance.GameType);

    /// <summary>Whom it is not about steps back.</summary>
    public void StepForward(bool isAhead) => Owner.GetOrAdd<ElementGroup>().Opacity = isAhead ? 1 : 0.55f;

    /// <summary>Marks who wins match after match.</summary>
    public void SetOnFire(int count)
    {
        onFire.Owner.Active = true;
        onFire.Init(count);
        frame.Tint = OnFireText.Flame;
    }

    /// <summary>The streak comes slowly where two opponents are shown to each other.</summary>
    public void OnAppearAtOpponentsPresentationPanel() => onFire.OnAppearAtOpponentsPresentationPanel();

    public void SetDisplayName(string name) => textDisplayName.Text = IsEncryptedView ? RadioSilenceManager.GetEncryptedNameIfRadioSilent(name) : name;

    /// <summary>Who has no country, such as the computer's captains, sails without a flag.</summary>
    public void SetCountryFlag(string? code)
    {
        // An encrypted view hides the flag as well, though its image is still set below.
        imageFlag.Owner.Active = !string.IsNullOrEmpty(code) && !IsEncryptedView;
        imageFlag.Image = string.IsNullOrEmpty(code) ? null : QVHelper.GetCountryFlag(code);
    }

    /// <summary>A picture that comes late never covers a newer choice.</summary>
    public void SetAvatar(Avatar? avatar)
    {
        // Remembers whose picture was asked for, as the callback may run after another Init.
        var asked = playerData;
        (avatar ?? new Avatar()).SetAvatar(image =>
        {
            // Drops the picture if the plate is gone or now holds another data object. Encryption
            // is judged on arrival, not when the picture was asked for.
            if (!IsDestroyed && ReferenceEquals(asked, playerData))
                imagePortrait.Image = IsEncryptedView ? Hide(image) : image;
        });
    }

    public void SetOffscreen()
    {
        // Keeps a place already stored, so a repeated call during a slide can't record a point
        // halfway.
        onscreenPosition ??= Owner.Element!.Position;
        Owner.Active = false;
    }

    public void PopIn()
    {
        var element = Owner.Element!;
        // A visible plate stays put; only one hidden by SetOffscreen or PopOut slides in.
        if (Owner.Active)
            return;
        Owner.Active = true;
        var rest = onscreenPosition ?? element.Position;
        Tween.Kill(Owner);
        // Starts one and a half heights from its rest: a plate 70 high travels 105.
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
        // A slide still running would carry the plate back to its old place.
        Tween.Kill(Owner);
        Owner.Element!.PutInto(place);
        onscreenPosition = Owner.Element.Position;
    }

    protected override void Created()
    {
        // These events are static and would keep a destroyed plate reachable, so each subscription
        // needs its counterpart in Destroyed.
        Profile.On_ProfileDisplayNameChanged += FollowName;
        Profile.On_ProfileAvatarChanged += FollowAvatar;
        Profile.On_ProfileCountryFlagChanged += FollowFlag;
        RadioSilenceManager.Lifted += RevealOpponent;
    }

    protected override void Destroyed()
    {
        Profile.On_ProfileDisplayNameChanged -= FollowName;
        Profile.On_ProfileAvatarChanged -= FollowAvatar;
        Profile.On_ProfileCountryFlagChanged -= FollowFlag;
        RadioSilenceManager.Lifted -= RevealOpponent;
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

    void ShowRank(HumanPlayerData? human)
    {
        imageRank.Owner.Active = human is not null;
        if (human is null)
            return;
        imageRank.Image = QVHelper.GetRankIcon(human.GetRank());
        // Reuses the tooltip when Init runs again.
        imageRank.Owner.GetOrAdd<Tooltip>().Text = RuleSetSettings.GetLocalizedRankTitle(human.GetRank());
    }

    string Describe(PlayerData player)
    {
        // A computer player is described by its difficulty, a person by his record, anyone else by
        // an empty text, which makes Init hide the lower row.
        if (player is AIPlayerData computer)
            return LocalizeHelper.Localize(computer.Difficulty, LocalizeType.Name);
        if (player is not HumanPlayerData { ShortStatistics: { } record })
            return "";
        return Texts.Of(
            "{matches}: {won} won, {lost} lost", ("matches", MatchesCounted(record)), ("won", Figure("gw")), ("lost", Figure("gl")));

        // Masking comes before the lookup, so a masked figure doesn't reveal whether it exists.
        // Otherwise a missing key gives a dash rather than zero: with "gw" at 7 and no "gl", the
        // text reads "7 won, – lost".
        object Figure(string key) => IsEncryptedView && RemoteConfigManager.RadioSilenceObfuscateStats
            ? RadioSilenceManager.GetEncryptedString("", 4, 4) : record.TryGetValue(key, out var figure) ? QVHelper.SafeIntCast(figure) : "–";
    }

    /// <summary>Which matches the figures count; against the computer they are those at its level.</summary>
    static string MatchesCounted(Record record) => (GameType)QVHelper.SafeIntCast(record.GetValueOrDefault("gt")) switch
    {
        GameType.SinglePlayer => LocalizeHelper.Localize((Difficulty)QVHelper.SafeIntCast(record.GetValueOrDefault("dif")), LocalizeType.Name),
        GameType.MultiPlayerHotSeated or GameType.MultiPlayerWifi or GameType.MultiPlayerBluetooth => Texts.Of("LOCAL MULTI PLAYER"),
        GameType.MultiPlayerQuickmatch => Texts.Of("QUICKMATCH"),
        GameType.MultiPlayerPlayWithFriends => Texts.Of("PLAY WITH FRIENDS"),
        GameType.MultiPlayerBattleRatingMatch => Texts.Of("BATTLE RATED MATCH"),
        _ => Texts.Of("Statistics/Total Games Short"),
    };
}
