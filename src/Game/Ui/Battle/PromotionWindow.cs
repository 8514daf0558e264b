namespace Quarvel.Corvane.Interface;

/// <summary>Congratulates on a new rank.</summary>
public sealed class PromotionWindow : Window<PromotionWindow>
{
    Label textRank = null!;

    public static void ShowWindow(int rank, Action? closeCallback = null) => RequestMessage(WindowPriority.None, closeCallback, rank);

    protected override void Fill(WindowData request) => textRank.Text = RuleSetSettings.GetLocalizedRankTitle((int)request.parameters[0]!);

    protected override void Build()
    {
        var body = BuildBody();
        Kit.Caption(body, "Windows/Promotion", align: TextAlign.Center);
        Kit.Sign(body, Icon.Medal, Look.Gold, 96);
        textRank = Kit.Headline(body, text: "", align: TextAlign.Center, name: "Rank");
        Kit.Text(body, "Windows/Promotion text", align: TextAlign.Center);
        BuildButtons(body, count: 0);
    }
}

public sealed partial class WindowManager
{
    public static PromotionWindow PromotionWindow => Get<PromotionWindow>();
}
