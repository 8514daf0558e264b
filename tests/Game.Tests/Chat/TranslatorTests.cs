/*
 * Checks that a translation request ends in one answer, either the translated text with a mark or
 * the unchanged words. A local WebServer plays the service and records what it was asked.
 */
using System.Text;

namespace Quarvel.Corvane.Tests.Chat;

public sealed class TranslatorTests : GameTest
{
    const string Mark = "\n<color=grey><i>(translated)</i></color>";

    public TranslatorTests() : base(showsContent: false) { }

    /// <summary>
    /// Sentences are joined and bad words starred out. A word joiner after "&lt;" keeps a sent tag
    /// from working as markup. Answers without usable text give back the question, unmarked.
    /// </summary>
    [Theory]
    [InlineData("""[[["Fire! ","Feuer! "],["You shit.","Du Mist.",null,3]],null,"de"]""", "Fire! You ****." + Mark)]
    [InlineData("""[[["<b>Fire"]]]""", "<\u2060b>Fire" + Mark)]
    [InlineData("""[[]]""", "Feuer & #4")]
    [InlineData("""{"error":"no"}""", "Feuer & #4")]
    [InlineData("<html>", "Feuer & #4")]
    [InlineData(null, "Feuer & #4")]
    public void Each_question_gets_one_answer(string? answer, string expected)
    {
        var contents = answer is null ? [] : new Dictionary<string, byte[]?> { ["translate_a/single"] = Encoding.UTF8.GetBytes(answer) };
        using var service = new WebServer(contents);
        Constants.TranslatorURL = service.Address.TrimEnd('/');
        var heard = new List<string>();
        Translator.Translate("Feuer & #4", heard.Add);
        StepUntil(() => heard.Count > 0, 10, "an answer");
        Assert.Equal([expected], heard);
        // Space, & and # must be escaped, or the question would be cut off at the &.
        Assert.Equal("translate_a/single?client=gtx&sl=auto&tl=en&dt=t&q=Feuer%20%26%20%234", service.Asked);
    }

    [Fact]
    public void Without_a_service_the_words_stay()
    {
        var heard = new List<string>();
        Translator.Translate("Feuer", heard.Add);
        Assert.Equal((false, "Feuer"), (Translator.IsThere, Assert.Single(heard)));
    }
}
