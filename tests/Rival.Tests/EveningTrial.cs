/*
 * Two games at one server go through one evening. Bo follows a referral link and a gift link, is
 * challenged by Ida while minimised, and both go on to the first turn of a match. The steps build
 * on each other: the links need Ida's id and a code the server knows, and Bo's journal, read last,
 * must hold traces of both links and of the match.
 */
namespace Brinewake.Rival.Tests;

/// <summary>A player who does other things, too, on the clock of the wall: he is called back to his game, and links lead him there.</summary>
public sealed class EveningTrial : ProcessTrial
{
    const string Code = "AHOYAHOYAHOY";

    [Fact]
    public async Task Who_does_other_things_is_called_and_finds_his_evening_in_the_journal()
    {
        // Written before the server starts, so that the code in Bo's gift link is one it knows.
        var content = Directory.CreateDirectory(Path.Combine(Folder("server"), "Content"));
        await File.WriteAllTextAsync(
            Path.Combine(content.FullName, "awards.json"), $"{{\"giftCodes\":{{\"{Code}\":{{\"gold\":50}}}}}}", TestContext.Current.CancellationToken);
        await using var server = await StartServer();
        using var ida = Start("ida", server.Address);
        using var bo = Start("bo", server.Address);
        ida.Do("name Skipper");
        // The answers come in quotes, while links and orders take the bare id.
        var (inviter, guest) = (ida.Ask("id").Trim('"'), bo.Ask("id").Trim('"'));

        bo.Do("minimise");
        bo.Do($"open brinewake:referral?referrer={inviter}&source=interstitial");
        bo.Do("wait TextWindow");
        Assert.Contains(inviter, bo.Ask("friends"), StringComparison.Ordinal);
        bo.Do("tap Buttons/Close");

        bo.Do($"open brinewake:gift?giftcode={Code}");
        bo.Do("wait GiftWindow");
        bo.Insist("tap Words/Claim");
        bo.Insist("tap Words/Buttons/Close");

        foreach (var rival in new[] { ida, bo })
            rival.Do("speed 1"); // faster, and they would not wait for each other
        // Minimised again, he gets the challenge as a notice. After his click a window opens at
        // Ida's, and her tap there leads both to the rules.
        bo.Do("minimise");
        ida.Do($"challenge {guest}");
        Assert.Equal("\"Skipper challenges you to a match!\"", bo.Ask("notice"));
        bo.Do("click");
        ida.Do("wait TextWindow");
        ida.Do("tap TextWindow/Content/Buttons/Button2");
        ida.Do("wait GameRulePanel");
        bo.Do("wait GameRulePanel");
        ida.Do("tap OneShot");
        ida.Do("tap Continue");
        foreach (var rival in new[] { ida, bo })
        {
            rival.Do("wait FleetSetupPanel");
            rival.Do("tap RANDOM");
            rival.Do("tap START BATTLE");
        }
        // The match must have begun before the journal is read, as two of the four entries tell of
        // its start.
        ida.Do("wait Player1Turn");

        var journal = bo.Ask("journal");
        foreach (var told in new[] { "ShareInterstitial_Installed", "GiftCode_Gift_Received", "GameStart_Total", "GameStart_PWF" })
            Assert.Contains($"\"{told}\"", journal, StringComparison.Ordinal);
    }
}
