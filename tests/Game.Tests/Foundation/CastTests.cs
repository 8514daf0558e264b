namespace Quarvel.Corvane.Tests.Foundation;

public sealed class CastTests : GameTest
{
    [Fact]
    public void Names_and_numbers_become_settings_of_a_match()
    {
        Assert.Equal<RuleType>([RuleType.Chain, RuleType.None, RuleType.None, RuleType.Salvo],
            new object[] { "ChainFire", "salvo ", 4.0, 4L }.Select(static value => QVHelper.SafeRuleTypeCast(value)));
        Assert.Equal(FleetSetupType.Russian, QVHelper.SafeFleetSetupTypeCast("Russian"));
        Assert.Equal((Difficulty.None, Difficulty.Medium), (QVHelper.SafeDifficultyCast("medium"), QVHelper.SafeDifficultyCast("normal")));
    }

    [Fact]
    public void A_kind_that_no_record_has_is_reported()
    {
        ExpectError("SafeIntCast->Type: List`1 not defined!");
        Assert.Throws<InvalidCastException>(() => QVHelper.SafeIntCast(new List<object?>()));
        ExpectError("SafeIntCast->Type: RuleType not defined! Salvo");
        Assert.Equal(4, QVHelper.SafeIntCast(RuleType.Salvo));
    }
}
