namespace Quarvel.Corvane.Interface;

/// <summary>Leads to the news, and says how many are unread. Without any it hides.</summary>
public sealed class NewsButton : Component
{
    public static void Make(SceneObject row)
    {
        var button = Kit.SquareButton(row, Icon.News, static () =>
        {
            SoundManager.PlaySideButtonClick();
            NewsWindow.ShowWindow();
        }, "News").Explained("News").Owner;
        Kit.Badge(button, new BadgeSum { News = true });
        button.Add(new NewsButton());
    }

    protected override void Created() => Follow(Social.News.Counted, count => Owner.Active = count > 0);
}
