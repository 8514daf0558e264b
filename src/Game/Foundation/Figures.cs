namespace Quarvel.Corvane;

/// <summary>Figures as the player reads them: in the language that he has chosen, whatever the system speaks.</summary>
public static class Figures
{
    /// <summary>Whole numbers are grouped, so a year is written without this.</summary>
    public static string Write(IFormattable figure, string? format = null) =>
        figure.ToString(format ?? (figure is int or long ? "N0" : null), Localization.Current.Culture);

    /// <summary>With its sign: "+5" or "−17".</summary>
    public static string WriteChange(long figure) => Write(figure, "+#,0;−#,0;0");

    /// <summary>A day of the year in short: "4. Apr." for a German.</summary>
    public static string WriteDay(DateTime day) =>
        Write(day, Localization.Current.Culture.DateTimeFormat.MonthDayPattern.StartsWith("d.", StringComparison.Ordinal) ? "d. MMM" : "d MMM");

    /// <summary>What is left until then, in its two largest units.</summary>
    public static string WriteTime(TimeSpan left) => left switch
    {
        _ when left <= TimeSpan.Zero => "-",
        { TotalHours: < 1 } => Texts.Of("{minutes}m", ("minutes", left.Minutes)),
        { TotalDays: < 1 } => Texts.Of("{hours}h {minutes}m", ("hours", left.Hours), ("minutes", left.Minutes)),
        _ => Texts.Of("{days}d {hours}h", ("days", left.Days), ("hours", left.Hours)),
    };

    /// <summary>How long ago something was, in one unit.</summary>
    public static string WriteAge(TimeSpan passed) => passed switch
    {
        { TotalMinutes: < 1 } => Texts.Of("A moment ago"),
        { TotalHours: < 1 } => Texts.Of("{count} minutes ago", ("count", passed.Minutes)),
        { TotalDays: < 1 } => Texts.Of("{count} hours ago", ("count", passed.Hours)),
        { TotalDays: < 14 } => Texts.Of("{count} days ago", ("count", passed.Days)),
        { TotalDays: < 60 } => Texts.Of("{count} weeks ago", ("count", passed.Days / 7)),
        { TotalDays: < 730 } => Texts.Of("{count} months ago", ("count", passed.Days / 30)),
        _ => Texts.Of("{count} years ago", ("count", passed.Days / 365)),
    };
}
