namespace Quarvel.Corvane.Interface;

/// <summary>Congratulates on a new rank.</summary>
public sealed class PromotionWindow : Window<PromotionWindow>
{
    const float SignSize = 128;
    Picture imageRank = null!;
    Label textRank = null!;

    public static void ShowWindow(int rank, Action? closeCallback = null) => RequestMessage(WindowPriority.None, closeCallback, rank);

    protected override void Fill(WindowData request)
    {
        var rank = (int)request.Parameters[0]!;
        textRank.Text = RuleSetSettings.GetLocalizedRankTitle(rank);
        imageRank.Image = QVHelper.GetRankIcon(rank);
    }

    protected override void Build()
    {
        var body = BuildBody();
        Kit.Caption(body, "Windows/Promotion", align: TextAlign.Center);
        imageRank = Kit.Picture(body, null, SignSize, SignSize);
        textRank = Kit.Headline(body, text: "", align: TextAlign.Center, name: "Rank");
        Kit.Text(body, "Windows/Promotion text", align: TextAlign.Center);
        BuildButtons(body, count: 0);
    }
}

public sealed partial class WindowManager
{
    public static PromotionWindow PromotionWindow => Get<PromotionWindow>();
}
