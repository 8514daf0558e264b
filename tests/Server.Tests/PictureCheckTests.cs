/*
 * Lets a small web server on this machine play the service that judges pictures, and checks what
 * the game is told for each of its answers. MakeSettings starts it and hands its address and key
 * to the server under test. The test sets the field answer before each check, and the handler
 * returns it and notes in asked which picture address it was given.
 */
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Hosting;

namespace Brinewake.Server.Tests;

/// <summary>A server that asks another one what players' pictures show.</summary>
public sealed class PictureCheckTests : ServerTest
{
    const string Name = "CustomPortrait_1";
    readonly WebApplication judge = WebApplication.CreateSlimBuilder().Build();
    string answer = "";
    string asked = "";

    protected override string[] MakeSettings(DirectoryInfo folder)
    {
        // Port 0 takes any free one. The real number stands in Urls only after Start, so the
        // settings are made last.
        judge.Urls.Add("http://127.0.0.1:0");
        judge.MapGet("/judge", (HttpRequest request) =>
        {
            asked = request.Query["imgurl"].ToString();
            // The key contains "&". Sent without escaping, it would arrive as "a" and be refused.
            return request.Query["api_key"] == "a&b" ? Results.Text(answer) : Results.Unauthorized();
        });
        judge.Start();
        return ["--PictureCheckAddress", judge.Urls.First() + "/judge", "--PictureCheckKey", "a&b"];
    }

    [Fact]
    public async Task A_picture_is_shown_when_no_score_is_above_its_limit()
    {
        var line = await SignIn();
        await line.Call(new UploadFile("portraits/", Name, FileTests.Picture(1, 0)));
        // The limits lie between the pairs: nudity 81 fails and 80 passes, ocr_profanity 51 fails
        // and 50 passes. A nuditypartial of 100 does not matter, and scores may come as text or as
        // numbers.
        foreach (var (scores, verdict) in new[]
        {
            ("", "error notChecked"), ("{}", "error notChecked"),
            ("""{"rsp":{"@attributes":{"stat":"fail"},"err":{"@attributes":{"msg":"busy"}}}}""", "error notChecked"),
            (Scores("\"nudity\":\"81\",\"gore\":99"), "fail Nudity"), (Scores("\"ocr_profanity\":51"), "fail Profanity"),
            (Scores("\"nudity\":80,\"nuditypartial\":100,\"offensive\":80,\"gore\":70,\"ocr_profanity\":50"), "ok "),
        })
        {
            answer = scores;
            var told = (await line.Call("CheckUploadedTexture", new { filename = Name })).Read<Checked>();
            // Without an error code or cause only the blank is left, hence "ok ".
            Assert.Equal(verdict, $"{told.StatusMessage} {told.ErrorCode}{told.FailCause}");
            // After a fail the picture is uploaded anew for the next check. After an error the one
            // already there is checked again.
            if (told.FailCause is not null)
                await line.Call(new UploadFile("portraits/", Name, FileTests.Picture(1, 0)));
        }
        Assert.StartsWith(Address + Protocol.FilePath, asked, StringComparison.Ordinal);
        await judge.DisposeAsync();
    }

    static string Scores(string scores) => $$$"""{"rsp":{"@attributes":{"stat":"ok"},{{{scores}}}}}""";

    sealed record Checked(string StatusMessage, string? ErrorCode = null, string? FailCause = null);
}
