namespace Brinewake.Wire.Tests;

public sealed class CastTests
{
    public static TheoryData<string, object?, object?> Values => new()
    {
        { "int", null, 7 }, { "int", "12", 12 }, { "int", 2.9, 2 }, { "int", -2.9, -2 }, { "int", -2.5f, -3 },
        { "int", true, 1 }, { "int", 4294967297L, 1 },
        { "long", "4294967297", 4294967297L }, { "long", 3.99, 3L }, { "long", null, 0L },
        { "float", "0.5", 0.5f }, { "float", 3L, 3f }, { "double", "-1.25", -1.25 }, { "double", 1.5f, 1.5 }, { "double", null, 0.0 },
        { "bool", 0.5, true }, { "bool", -1L, false }, { "bool", " TRUE ", true }, { "bool", null, false },
        { "string", 42, "42" }, { "string", 0.5, "0.5" }, { "string", null, null }, { "string", "as it is", "as it is" },
        { "string", true, "True" },
        { "uint", "4294967295", uint.MaxValue }, { "uint", null, 9u },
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
        _ => QVHelper.SafeUIntCast(value, 9),
    };
}
