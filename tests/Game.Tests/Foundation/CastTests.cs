namespace Quarvel.Corvane.Tests.Foundation;

public sealed class CastTests : SceneTest
{
    public static TheoryData<string, object?, object?> Values => new()
    {
        { "int", null, 7 }, { "int", "12", 12 }, { "int", 2.9, 2 }, { "int", -2.9, -2 }, { "int", -2.5f, -3 }, { "int", true, 1 }, { "int", 4294967297L, 1 },
        { "long", "4294967297", 4294967297L }, { "long", 3.99, 3L }, { "long", null, 0L },
        { "float", "0.5", 0.5f }, { "float", 3L, 3f }, { "double", "-1.25", -1.25 }, { "double", 1.5f, 1.5 }, { "double", null, 0.0 },
        { "bool", 0.5, true }, { "bool", -1L, false }, { "bool", " TRUE ", true }, { "bool", null, false },
        { "string", 42, "42" }, { "string", 0.5, "0.5" }, { "string", null, null }, { "string", "as it is", "as it is" }, { "string", true, "True" },
        { "uint", "4294967295", uint.MaxValue }, { "uint", null, 9u },
        { "rule", "ChainFire", RuleType.Chain }, { "rule", "salvo ", RuleType.None }, { "rule", 4.0, RuleType.None }, { "rule", 4L, RuleType.Salvo },
        { "fleet", "Russian", FleetSetupType.Russian }, { "difficulty", "medium", Difficulty.None }, { "difficulty", "normal", Difficulty.Medium },
    };

    [Theory]
    [MemberData(nameof(Values))]
    public void A_value_of_any_kind_is_read(string to, object? value, object? expected) => Assert.Equal(expected, Cast(to, value));

    [Theory]
    [InlineData("int", "abc", typeof(FormatException))]
    [InlineData("int", "4294967297", typeof(OverflowException))]
    [InlineData("float", "0,5", typeof(FormatException))]
    [InlineData("bool", "1", typeof(FormatException))]
    [InlineData("uint", 5L, typeof(InvalidCastException))]
    public void Text_that_is_no_such_value_fails(string to, object value, Type failure) => Assert.Throws(failure, () => Cast(to, value));

    [Fact]
    public void A_kind_that_no_record_has_is_reported()
    {
        ExpectError("SafeIntCast->Type: List`1 not defined!");
        Assert.Throws<InvalidCastException>(() => QVHelper.SafeIntCast(new List<object?>()));
        ExpectError("SafeIntCast->Type: RuleType not defined! Salvo");
        Assert.Equal(4, QVHelper.SafeIntCast(RuleType.Salvo));
    }

    [Fact]
    public void A_large_number_loses_its_last_digits_as_text() => Assert.NotEqual("123456789", QVHelper.SafeStringCast(123456789L));

    [Fact]
    public void One_unreadable_entry_does_not_cost_the_others()
    {
        var reader = new RecordReader(new Record { ["bad"] = "many", ["good"] = "3" });
        Assert.Equal((0, 3, 5), (reader.Int("bad", 5), reader.Int("good", 5), reader.Int("missing", 5)));
    }

    static object? Cast(string to, object? value) => to switch
    {
        "int" => QVHelper.SafeIntCast(value, 7),
        "long" => QVHelper.SafeLongCast(value),
        "float" => QVHelper.SafeFloatCast(value),
        "double" => QVHelper.SafeDoubleCast(value),
        "bool" => QVHelper.SafeBoolCast(value),
        "string" => QVHelper.SafeStringCast(value),
        "uint" => QVHelper.SafeUIntCast(value, 9),
        "rule" => QVHelper.SafeRuleTypeCast(value),
        "fleet" => QVHelper.SafeFleetSetupTypeCast(value),
        _ => QVHelper.SafeDifficultyCast(value),
    };
}
