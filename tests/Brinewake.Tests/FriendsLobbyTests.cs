using Quarvel.Corvane;
using Quarvel.Corvane.Interface;

namespace Brinewake.Tests;

/// <summary>Ida meets her friend Bo in the lobby.</summary>
public sealed class FriendsLobbyTests : TwoPlayerTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Four_clicks_lead_from_the_menu_to_the_rules_of_a_match_with_a_friend(bool hasChat)
    {
        var bo = Of(Bo, static () => BAASManager.Instance.Account.BaasId!);
        In(Ida, () =>
        {
            Options.GameOptions.EnableLobbyChat = hasChat;
            PlayerPrefsWrapper.SetInt("PWFLP_lpvt", (int)PWFLobbyPanelViewType.SplitView);
            Assert.Null(Ask(Ida, (backend, onSuccess, onError) => backend.AddFriend(bo, onSuccess, onError)));
            StepUntil(() => Find<Label>("WITH A FRIEND/Texts/Standing").Text == "1 friend is free", 10, "the menu says that Bo is free");

            Tap("WITH A FRIEND");
            WaitFor<PWFParentPanel>();
            StepUntil(() => Host.Scenes.FindAll<PlayerEntry>().Count > 0, 10, "Bo is listed");
            Tap(Host.Scenes.FindAll<PlayerEntry>().Single().Owner);
            Step(seconds: 0.5);
            Tap("Menu/Challenge");
        });
        Step(seconds: 2);
        In(Bo, () => Answer("Yes"));
        In(Ida, () =>
        {
            Answer("Play");
            WaitFor<GameRulePanel>(25);
        });
        In(Bo, () => WaitFor<GameRulePanel>(25));
    }
}
