using Brinewake.Server.Content;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.Social;
using Quarvel.Corvane.UserEvents;

namespace Brinewake.Tests;

/// <summary>Codes that bring gifts, in whole games at the real server.</summary>
public sealed class GiftTests : TwoPlayerTest
{
    const int Gold = 50;

    [Fact]
    public void Two_players_open_the_gift_of_one_code_and_nobody_opens_it_twice()
    {
        Offer(("7KQX-M3WD-T9HB", 12));
        foreach (var player in (SeparateRun[])[Ida, Bo])
        {
            In(player, () =>
            {
                Assert.False(Find("Quick menu/Row/GiftCode").Active); // the last login knew of no code
                Restart();
                TypeCode("7kqx m3wd t9hb");
                StepUntil(static () => WindowManager.CurrentWindow is GiftWindow, 10, "the gift shows");
                Step(seconds: 4);
                Assert.Equal(0, GoldCurrency.Amount);
                Tap("Words/Claim");
                StepUntil(() => Find("Words/Thanks").Active, 10, "it is opened");
                Assert.Equal((Gold, true), (GoldCurrency.Amount, new Emblem(12).IsOwned));
                Step(seconds: 4);
                Tap("Words/Buttons/Close");
                Step(seconds: 1);
            });
        }
        In(Ida, () =>
        {
            TypeCode("7KQXM3WDT9HB");
            StepUntil(static () => WindowManager.CurrentWindow is TextWindow, 10, "she reads why not");
            Assert.Equal(Texts.Of("System/giftCodeError_codeUsed"), Find<Label>("TextWindow/Content/Description/Content/Text").Text);
            Restart();
            Assert.Equal((Gold, 0), (GoldCurrency.Amount, Gifts.UnclaimedCount));
        });
    }

    /// <summary>Each kill falls a few frames later: before the server knows, after that, or while the game applies its answer.</summary>
    [Fact]
    public void Killed_while_he_types_a_code_and_while_he_opens_the_gift_a_player_gets_all_of_it_once()
    {
        int[] kills = [0, 1, 2, 3, 5, 8, 40];
        string CodeOf(int number) => $"CODE{number}CODE{number}XX";
        Offer([.. kills.Select((_, number) => (CodeOf(number), 20 + number))]);
        In(Ida, () =>
        {
            HashSet<(bool, bool)> heard = [];
            foreach (var (number, frames) in kills.Index())
            {
                var code = CodeOf(number);
                UserEventGiftCodes.SubmitGiftCode(code);
                Step(frames);
                var hasHeardOfGift = Lies(code);
                Restart();
                if (!Lies(code))
                    UserEventGiftCodes.SubmitGiftCode(code);
                StepUntil(() => Lies(code), 10, "the gift lies there");
                Open(code);
                Step(frames);
                heard.Add((hasHeardOfGift, !Lies(code)));
                Restart();
                if (Lies(code))
                    Open(code);
                StepUntil(() => new Emblem(20 + number).IsOwned, 10, "the emblem is hers");
                StepUntil(() => WindowManager.CurrentWindow is GiftWindow && Find("Words/Thanks").Active, 10, "she reads what was in it");
                ReadToTheEnd();
                Assert.Equal(((number + 1) * Gold, false), (GoldCurrency.Amount, Lies(code)));
            }
            Assert.Superset(new HashSet<(bool, bool)> { (false, false), (true, true) }, heard); // the kills fell on both sides
        });

        static bool Lies(string code) => Gifts.Unclaimed.Exists(gift => gift.Id == code);
        static void Open(string code) => Gifts.Open(Gifts.Unclaimed.Find(gift => gift.Id == code)!, static () => { }, static _ => { });
    }

    /// <summary>Both ask the server before the login has told all.</summary>
    [Theory]
    [InlineData("gift?giftcode=7KQXM3WDT9HB", "GiftCode_Gift_Received"), InlineData("referral?referrer=", "bring_in_friends_installed")]
    public void A_link_that_starts_the_game_stands_in_the_journal(string link, string told)
    {
        Offer(("7KQX-M3WD-T9HB", 12));
        var inviter = Of(Bo, static () => BAASManager.Instance.Account.BaasId);
        In(Ida, () =>
        {
            RestartProcess();
            GameScenes.Start();
            DeepLinkingManager.Instance.OnDeepLinkActivated("brinewake:" + (link.EndsWith('=') ? link + inviter : link));
            StepUntil(static () => WindowManager.CurrentWindow is GiftWindow or TextWindow, 30, "the link is followed");
            Tracker.Instance.Analytics!.Dispose(); // all lines are written then
            Assert.Contains($"\"{told}\"", File.ReadAllText(Path.Combine(Host.Settings.DataFolder!, Journal.FileName)), StringComparison.Ordinal);
        });
    }

    void ReadToTheEnd()
    {
        Step(seconds: 4);
        WindowManager.CurrentWindow!.OnButtonClose();
        Step(seconds: 1);
        Assert.False(WindowManager.WindowIsVisible);
    }

    void Restart()
    {
        RestartProcess();
        StartProgram();
        StepUntil(static () => BAASManager.IsAvailable, 10, "the server lets the player in again");
        Step(seconds: 2);
    }

    void TypeCode(string code)
    {
        if (Find("Quick menu/Unfold").Active)
            Tap("Quick menu/Unfold");
        Step(seconds: 1);
        Tap("Quick menu/Row/GiftCode");
        Step(seconds: 1);
        Type(code);
        Press(Key.Enter);
    }

    void Offer(params (string Code, int Emblem)[] gifts)
    {
        var folder = Get<ContentFiles>().Folders[0];
        Directory.CreateDirectory(folder);
        var codes = gifts.Select(static gift => $"\"{gift.Code}\":{{\"gold\":{Gold},\"uniBlueprints\":5,\"emblem\":{gift.Emblem}}}");
        File.WriteAllText(Path.Combine(folder, "awards.json"), $"{{\"giftCodes\":{{{string.Join(',', codes)}}}}}");
    }
}
