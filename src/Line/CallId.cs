namespace Brinewake.Line;

/// <summary>The id by which the server takes a call once. No two calls have the same one, whatever a test has made of chance.</summary>
public static class CallId
{
    public static string New() => Guid.NewGuid().ToString("N");
}
