namespace Quarvel.Corvane.Interface;

/// <summary>The other games of the house, behind a heading that closes them. Without any there is no heading either.</summary>
public sealed class MoreGamesOpenCloseToggle : Component
{
    readonly SceneObject content;
    readonly Picture arrow;

    MoreGamesOpenCloseToggle(SceneObject holder, IReadOnlyList<MoreGamesData> games)
    {
        var header = Kit.Row(holder, "More games", Look.TouchHeight);
        header.Add(new Picture { Tint = Rgba.Clear, TakesTouches = true });
        header.Add(new Button()).Clicked += OnToggle;
        Kit.Caption(header, "Windows/More games").Sized(0, share: 1);
        arrow = Kit.Sign(header, Icon.Next, Look.Foam, 20);
        content = Kit.Column(holder, "Games");
        foreach (var game in games)
            MoreGamesEntry.Make(content, game);
        Turn();
    }

    public static void Make(SceneObject list)
    {
        if (!RemoteConfigManager.ShowMoreGamesInNewsWindow || Constants.StorePageURL.Length == 0
            || MoreGamesData.ReadAll() is not { Count: > 0 } games)
            return;
        var holder = Kit.Column(list, "Other games");
        holder.Add(new MoreGamesOpenCloseToggle(holder, games));
    }

    void OnToggle()
    {
        content.Active = !content.Active;
        Turn();
        if (content.Active)
            SoundManager.PlayListEntryMaximize();
        else
            SoundManager.PlayListEntryMinimize();
    }

    void Turn() => arrow.Owner.Pose.Angles = new(0, 0, content.Active ? -90 : 90);
}
