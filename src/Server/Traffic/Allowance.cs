namespace Brinewake.Server.Traffic;

/// <summary>Lets so many pass at once, and then so many a second.</summary>
struct Allowance(int atOnce, int eachSecond, TimeProvider time)
{
    double left = atOnce;
    long since = time.GetTimestamp();

    /// <param name="count">Never more than may pass at once.</param>
    public bool Take(int count = 1)
    {
        var now = time.GetTimestamp();
        left = Math.Min(atOnce, left + time.GetElapsedTime(since, now).TotalSeconds * eachSecond);
        since = now;
        count = Math.Min(count, atOnce);
        if (left < count)
            return false;
        left -= count;
        return true;
    }

    /// <summary>For what shows its weight only afterwards: the next ones wait until that has passed, too, but never long.</summary>
    public void Owe(int count) => left = Math.Max(-atOnce, left - count);
}
