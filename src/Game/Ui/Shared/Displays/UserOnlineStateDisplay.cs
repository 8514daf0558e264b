using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>What somebody else is doing: a dot of its colour, and a word beside it where there is room.</summary>
// Waits for friends, beside whose names it stands.
public sealed class UserOnlineStateDisplay : Component
{
    const float DotSize = 12;
    readonly Picture imageState;
    readonly Label? textState;

    UserOnlineStateDisplay(Picture imageState, Label? textState) => (this.imageState, this.textState) = (imageState, textState);

    public static UserOnlineStateDisplay Make(SceneObject parent, bool hasText = true, string name = "State")
    {
        var row = Kit.Row(parent, name, spacing: 6);
        var dot = Kit.Box(row, "Dot", DotSize, DotSize).Add(new Picture { Image = Plates.Disc });
        var text = hasText ? Kit.Note(row) : null;
        text?.Wraps = false;
        row.Active = false;
        return row.Add(new UserOnlineStateDisplay(dot, text));
    }

    /// <summary>In the lobby of a knockout match all learn who is ready; elsewhere such a player is just busy or there.</summary>
    public void Init(UserOnlineStatus state, bool showEliminationMatchDetails = false)
    {
        Owner.Active = state != UserOnlineStatus.Unavailable;
        Tween.Kill(Owner);
        Owner.Pose.Scale = Vector3.One;
        var (color, term) = state switch
        {
            UserOnlineStatus.Online => (ColorPalette.UserStateOnline, "online"),
            UserOnlineStatus.Away or UserOnlineStatus.Playing or UserOnlineStatus.PlayingSinglePlayer => (ColorPalette.UserStateBusy, "busy"),
            UserOnlineStatus.EliminationMatchReadyToPlay => (ColorPalette.UserStateReadyToPlay, showEliminationMatchDetails ? "ready" : "online"),
            UserOnlineStatus.EliminationMatchPlaying => (ColorPalette.UserStateBusy, showEliminationMatchDetails ? "playing" : "busy"),
            UserOnlineStatus.EliminationMatchInLobby => (ColorPalette.UserStateOnline, showEliminationMatchDetails ? "lobby" : "online"),
            UserOnlineStatus.WatchingAds => (ColorPalette.UserStateWatchingAds, "watchingAds"),
            _ => (ColorPalette.UserStateOffline, "offline"),
        };
        imageState.Tint = color;
        if (textState is null)
            return;
        (textState.Text, textState.Tint) = (Texts.Of("System/state_" + term), color);
        if (state == UserOnlineStatus.EliminationMatchReadyToPlay)
            Owner.ScaleTo(1.2f, 1).Loop(kind: LoopKind.BackAndForth);
    }
}
