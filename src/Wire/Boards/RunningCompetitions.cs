namespace Brinewake.Wire;

/// <summary>What is played for at this time: in quick matches, against the computer, and in rated matches.</summary>
public sealed record RunningCompetitions(
    Competition WeeklyQm, Competition MonthlyQm, Competition WeeklySp, Competition MonthlySp, Competition SeasonBr);
