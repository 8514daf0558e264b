namespace Brinewake.Server.Accounts;

/// <summary>What the pages have in common to which links lead that players send or get.</summary>
static class MailPage
{
    const string Language = "in";
    static readonly string frame = ReadFrame();

    public static Uri LinkOn(Uri server, string path, string? language, params KeyValuePair<string, string?>[] query) =>
        new(server, path + QueryString.Create([new(Language, language ?? ""), .. query]));

    /// <summary>In the language of the link, or of whoever reads it.</summary>
    public static T WordsFor<T>(HttpContext http) =>
        MailWords<T>.In(http.Request.Query[Language].FirstOrDefault() ?? http.Request.Headers.AcceptLanguage.ToString().Split('-', ',', ';')[0]);

    public static string AddressOf(HttpContext http) => http.Connection.RemoteIpAddress?.ToString() ?? "";

    public static Task Answer(HttpContext http, int status, string content)
    {
        http.Response.StatusCode = status;
        http.Response.ContentType = "text/html; charset=utf-8";
        http.Response.Headers.CacheControl = "no-store";
        http.Response.Headers["Referrer-Policy"] = "no-referrer"; // the address of this page is a secret
        http.Response.Headers.ContentSecurityPolicy = "default-src 'none'; style-src 'unsafe-inline'; form-action 'self'; frame-ancestors 'none'";
        return http.Response.WriteAsync(frame.Replace("<!-- content -->", content, StringComparison.Ordinal));
    }

    static string ReadFrame()
    {
        using var text = new StreamReader(typeof(MailPage).Assembly.GetManifestResourceStream("MailPage.html")!);
        return text.ReadToEnd();
    }
}
