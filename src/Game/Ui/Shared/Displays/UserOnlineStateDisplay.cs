using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>What somebody else is doing: a dot of its colour, and a word beside it where there is room.</summary>
public sealed class UserOnlineStateDisplay : Component
{
    const float DotSize = 12;
    readonly Picture imageState;
    readonly Label? textState;
    DateTimeOffset? awaySince;
    int minutesTold;

    UserOnlineStateDisplay(Picture imageState, Label? textState) => (this.imageState, this.textState) = (imageState, textState);

    public static UserOnlineStateDisplay Make(SceneObject parent, bool hasText = true, string name = "State")
    {
        var row = Kit.Row(parent, name, spacing: 6);
        var dot = Kit.Box(row, "Dot", DotSize, DotSize).Add(new Picture { Image = Plates.Disc });
        var text = hasText ? Kit.Note(row).Sized(0, share: 1) : null;
        if (text is not null)
            (text.Wraps, text.Overflow) = (false, TextOverflow.Ellipsis);
        row.Active = false;
        return row.Add(new UserOnlineStateDisplay(dot, text));
    }

    /// <summary>In the lobby of a knockout match all learn who is ready; elsewhere such a player is just busy or there.</summary>
    /// <param name="lastOnline">Since when somebody is away, where that is known.</param>
    public void Init(UserOnlineStatus state, bool showEliminationMatchDetails = false, DateTimeOffset? lastOnline = null)
    {
        var (color, term) = state switch
        {
            UserOnlineStatus.Online => (ColorPalette.UserStateOnline, "online"),
            UserOnlineStatus.Playing => (ColorPalette.UserStateBusy, "playing"),
            UserOnlineStatus.PlayingSinglePlayer => (ColorPalette.UserStateBusy, "singlePlayer"),
            UserOnlineStatus.Away => (ColorPalette.UserStateBusy, "busy"),
            UserOnlineStatus.EliminationMatchReadyToPlay => (ColorPalette.UserStateReadyToPlay, showEliminationMatchDetails ? "ready" : "online"),
            UserOnlineStatus.EliminationMatchPlaying => (ColorPalette.UserStateBusy, showEliminationMatchDetails ? "playing" : "busy"),
            UserOnlineStatus.EliminationMatchInLobby => (ColorPalette.UserStateOnline, showEliminationMatchDetails ? "lobby" : "online"),
            UserOnlineStatus.WatchingAds => (ColorPalette.UserStateWatchingAds, "watchingAds"),
            _ => (Look.Quiet, "offline"),
        };
        Tell(Texts.Of("System/state_" + term), color);
        (awaySince, minutesTold) = (term == "offline" ? lastOnline : null, -1);
        Frame();
        Owner.Active = state != UserOnlineStatus.Unavailable;
        if (showEliminationMatchDetails && state == UserOnlineStatus.EliminationMatchReadyToPlay && textState is not null)
            imageState.Owner.ScaleTo(1.5f, 1).Loop(kind: LoopKind.BackAndForth); // the word keeps the size of the others
    }

    /// <summary>What matters more than where he is, such as that he was challenged. Without a colour it is no state and has no dot.</summary>
    public void Tell(string words, Rgba? color = null)
    {
        awaySince = null;
        Tween.Kill(imageState.Owner);
        imageState.Owner.Pose.Scale = Vector3.One;
        Owner.Active = true;
        imageState.Owner.Active = color is not null;
        imageState.Tint = color ?? Look.Quiet;
        if (textState is not null)
            (textState.Text, textState.Tint) = (words, imageState.Tint);
    }

    /// <summary>Who waits for somebody looks at it for a while.</summary>
    protected override void Frame()
    {
        if (awaySince is not { } since || Host.Current.Clock.Now - since is var age && (int)age.TotalMinutes == minutesTold)
            return;
        minutesTold = (int)age.TotalMinutes;
        textState?.Text = Figures.WriteAge(age);
    }
}
