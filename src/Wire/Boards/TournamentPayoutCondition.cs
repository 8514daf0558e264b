/*
 * Tests a place: Value is a rank or a percentage, as ConditionType says; the default matches none.
 */
namespace Brinewake.Wire;

public readonly record struct TournamentPayoutCondition(TournamentPayoutConditionType ConditionType, int Value);
