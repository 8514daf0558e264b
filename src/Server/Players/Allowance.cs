namespace Brinewake.Server.Players;

/// <summary>Lets so many pass at once, and then so many a second.</summary>
struct Allowance(int atOnce, int eachSecond, TimeProvider time)
{
    double left = atOnce;
    long since = time.GetTimestamp();

    public bool Take()
    {
        var now = time.GetTimestamp();
        left = Math.Min(atOnce, left + time.GetElapsedTime(since, now).TotalSeconds * eachSecond);
        since = now;
        if (left < 1)
            return false;
        left--;
        return true;
    }
}
