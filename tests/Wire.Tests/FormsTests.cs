namespace Brinewake.Wire.Tests;

public sealed class FormsTests
{
    [Fact]
    public void A_document_inside_a_form_stays_the_text_that_came()
    {
        const string text = """{"b" : 270.0, "a":"\ud83d\u0000", "b": 1}""";
        var form = Forms.Read<UpdateActivity>($$"""{"activity": {{text}}, "unknown": 1}""");
        Assert.Equal(text, form.Activity.Text);
        Assert.Equal($$"""{"activity":{{text}}}""", Forms.Write(form));
    }

    [Fact]
    public void Long_documents_stand_in_their_places()
    {
        string[] texts = [$"\"{new string('ä', 20_000)}\"", "1", $"[{string.Join(',', Enumerable.Repeat("\"\\u0001\"", 9000))}]"];
        var written = Forms.Write(new { Name = "\u0001", All = texts.Select(static text => new Document(text)) });
        Assert.Equal($$"""{"name":"\u0001","all":[{{string.Join(',', texts)}}]}""", written);
    }

    [Fact]
    public void Members_without_a_value_are_left_out_and_numbers_may_be_texts()
    {
        Assert.Equal("""{"lobby":"l","gameVersion":"1","filter":"C0 = 1"}""", Forms.Write(new SeekRoom("l", "1", "C0 = 1")));
        Assert.Equal(20, Forms.Read<ConnectChannel>("""{"channel":"c","history":"20"}""").History);
        Assert.Equal(new PresenceNews(new Sender(null), true, null), Forms.Read<PresenceNews>("""{"from":{"id":null},"online":true}"""));
        foreach (var incomplete in new[] { """{"channel":1,"history":2}""", """{"channel":null,"history":2}""", """{"history":2}""", "null", "" })
            Assert.Throws<FormatException>(() => Forms.Read<ConnectChannel>(incomplete));
    }

    [Fact]
    public void An_older_game_signs_in_without_what_it_does_not_know()
    {
        Assert.Equal(new SignIn(IdentityKind.Anonymous, "a"), Forms.ReadRequest<SignIn>("""{"kind":0,"id":"a"}"""));
        foreach (var incomplete in new[] { """{"kind":0}""", """{"id":"a"}""" })
            Assert.Throws<FormatException>(() => Forms.ReadRequest<SignIn>(incomplete));
        Assert.Throws<FormatException>(() => Forms.Read<Session>("""{"profileId":"a","sessionToken":"b"}"""));
    }

    [Fact]
    public void An_answer_carries_its_payload_where_the_game_looks_for_it()
    {
        var now = DateTimeOffset.FromUnixTimeMilliseconds(5);
        Assert.Equal("""{"status":200,"data":{"response":[1],"server_time":5}}""", Answer.OfScript("[1]", now).Text);
        Assert.Equal("""{"status":200,"data":{"a":1,"server_time":5}}""", Answer.OfService("""{"a":1}""", now).Text);
        Assert.Equal("""{"status":200,"data":{"server_time":5}}""", Answer.OfService("{}", now).Text);
    }
}
