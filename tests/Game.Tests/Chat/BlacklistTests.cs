/*
 * Covers the list of blocked users and the predefined phrases. Events are noted as "+id" and
 * "-id", so that a test can check both which changes were told and in what order. RestartProcess
 * then shows what was really saved.
 */
namespace Quarvel.Corvane.Tests.Talk;

/// <summary>Whom the player does not hear, and what he can say without typing.</summary>
public sealed class BlacklistTests : GameTest
{
    [Fact]
    public void Who_is_blocked_stays_blocked_until_he_is_let_back_in()
    {
        var told = new List<string>();
        Blacklist.OnUserAddedToBlacklist += id => told.Add("+" + id);
        Blacklist.OnUserRemovedFromBlacklist += id => told.Add("-" + id);
        Assert.True(Blacklist.AddUser("a", "Ida") && Blacklist.AddUser("b", "Bo"));
        Assert.Equal((false, "b"), (Blacklist.AddUser("a", "Ida again"), Blacklist.LatestAddition));
        Assert.True(Blacklist.RemoveUser("a"));
        Assert.False(Blacklist.RemoveUser("a") || Blacklist.HasUser(null));
        Assert.Equal(["+a", "+b", "-a"], told);
        // Removing a clears LatestAddition, although b, the latest one, is still listed.
        Assert.Null(Blacklist.LatestAddition);
        RestartProcess(saves: true);
        Assert.Equal("""{"b":{"name":"Bo"}}""", Json.Write(Blacklist.DictionaryBlacklist));
    }

    [Fact]
    public void The_servers_list_takes_the_place_of_the_own_one()
    {
        // Torn saved text must count as an empty list that can still be added to.
        PlayerPrefsWrapper.SetString("blacklist", "[torn");
        Assert.Equal(0, Blacklist.Count);
        Blacklist.AddUser("a", "Ida");
        Blacklist.AddUser("c", "Cyr");
        var told = new List<string>();
        Blacklist.OnUserAddedToBlacklist += id => told.Add("+" + id);
        Blacklist.OnUserRemovedFromBlacklist += id => told.Add("-" + id);
        Blacklist.SetBlacklist(new Record { ["c"] = new Record { ["name"] = "Cy" }, ["d"] = new Record { ["name"] = "Di" } });
        // c is on both lists and causes no event, even though its name differs. Additions are told
        // before removals.
        Assert.Equal(["+d", "-a"], told);
        RestartProcess(saves: true);
        Assert.Equal(["c", "d"], Blacklist.Ids);
    }

    /// <summary>Only its name travels, so a phrase without words would show as a key on the other side.</summary>
    [Fact]
    public void Every_phrase_has_words_of_its_own()
    {
        string[] phrases = [.. PredefinedChatMessages.Greetings, .. PredefinedChatMessages.Battle, .. PredefinedChatMessages.Anger];
        // Two phrases with the same words would merge in Distinct and bring the count below 30.
        Assert.Equal(30, phrases.Select(static phrase => Texts.Of("Chat/" + phrase)).Distinct().Count());
    }
}
