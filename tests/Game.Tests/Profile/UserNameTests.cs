using Quarvel.Corvane.Tests.Backend;

namespace Quarvel.Corvane.Tests.Profiles;

public sealed class UserNameTests : GameTest
{
    readonly PlayedServer server = new();
    readonly List<(bool, string)> heard = [];

    public UserNameTests() : base(showsContent: false) { }

    [Theory]
    [InlineData("Ab", false)]
    [InlineData("Abc", true)]
    [InlineData("12345678901234567890", true)]
    [InlineData("123456789012345678901", false)]
    [InlineData("B1tch", false)]
    public void Without_a_server_a_good_name_is_taken_at_once(string name, bool isGood)
    {
        Profile.SetDisplayName("Ida");
        UserName.Change(name, Hear);
        Assert.Equal([(isGood, isGood ? name : "Ida")], heard);
        Assert.Equal(isGood ? name : "Ida", Profile.DisplayName);
    }

    [Fact]
    public void The_server_decides_who_has_a_name()
    {
        LogIn("");
        UserName.Change("Bo", Hear);
        UserName.Change("Ida", Hear);
        Assert.Equal("""{"name":"Ida","forceNameChange":false,"alternativeNames":null}""", Json.Write(server.Asked));
        server.Tell("""{"response":{"failed":true,"reason_code":40583,"status_message":"taken","uniqueName":"x","statistics":{"tokenChangeUserName":9}}}""");
        Step();
        Assert.Equal(("Guest", 0), (Profile.DisplayName, UserName.CountTokenUserNameChange));
        Assert.Equal("Somebody else has this name.", Find<Label>("TextWindow/Content/Description/Content/Text").Text);

        UserName.Change("Ida", Hear);
        server.Tell("""{"response":{"uniqueName":"Ida 7","statistics":{"tokenChangeUserName":2}}}""");
        Step();
        Assert.Equal(("Ida 7", 2), (Profile.DisplayName, UserName.CountTokenUserNameChange));
        UserName.Change("Ida 7", Hear);
        Assert.Equal([(false, "Guest"), (false, "Ida"), (true, "Ida"), (true, "Ida 7")], heard);
    }

    [Theory]
    [InlineData("", 9, "Player \\d{5,}")]
    [InlineData("Ida", 20, "Ida \\d{4}")]
    [InlineData("Captain Ida of Visby", 20, "Captain Ida of \\d{4}")]
    [InlineData("Ida of Vis by 😀😀😀", 20, "Ida of Vis by \\d{4}")]
    public void An_account_without_a_name_of_its_own_gets_one_with_the_login(string name, int offers, string form)
    {
        if (name.Length > 0)
            Profile.SetDisplayName(name);
        UserName.Watch();
        LogIn("\"attributes\":{}");
        var asked = server.Tell("""{"response":{"uniqueName":"Ida 1234"}}""");
        Assert.Equal((true, offers), (asked["forceNameChange"], Json.AsList(asked["alternativeNames"]).Count));
        Assert.Matches($"^{form}$", (string)Json.AsList(asked["alternativeNames"])[0]!);
        Assert.All(Json.AsList(asked["alternativeNames"]), static offer => Assert.False(UserName.IsNameInvalid((string)offer!)));
        Assert.Matches(name.Length > 0 ? $"^{name}$" : "^Player \\d+$", (string)asked["name"]!);
        Step();
        Assert.Equal("Ida 1234", Profile.DisplayName);
        LogIn("\"attributes\":{\"ForcedNameChangeDone\":\"\"}");
        Assert.False(server.AwaitsAnswer);
    }

    void LogIn(string members)
    {
        GameScenes.Connect(server).Init(null, static () => { });
        server.Tell($"{{\"profileId\":\"p1\"{(members.Length > 0 ? "," : "")}{members}}}");
        Step(3);
    }

    void Hear(bool isDone, string name) => heard.Add((isDone, name));
}
