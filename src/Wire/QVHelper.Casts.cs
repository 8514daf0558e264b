using System.Diagnostics;
using System.Globalization;

/// <summary>Conversions of values from records, whatever kind they arrive in. A missing value gives the default; bad text fails.</summary>
public static partial class QVHelper
{
    static readonly CultureInfo invariant = CultureInfo.InvariantCulture;

    public static int SafeIntCast(object? value, int failedValue = 0) => value switch
    {
        null => failedValue,
        short number => number,
        double number => (int)number,
        float number => (int)MathF.Floor(number),
        string text => int.Parse(text, NumberStyles.Integer, invariant),
        bool flag => flag ? 1 : 0,
        long number => unchecked((int)number),
        int number => number,
        Enum named => EnumValue<int>(named, nameof(SafeIntCast)),
        _ => throw Undefined(nameof(SafeIntCast), value),
    };

    public static long SafeLongCast(object? value) => value switch
    {
        null => 0,
        long number => number,
        double number => (long)number,
        int number => number,
        string text => long.Parse(text, NumberStyles.Integer, invariant),
        Enum named => EnumValue<long>(named, nameof(SafeLongCast)),
        _ => throw Undefined(nameof(SafeLongCast), value),
    };

    public static float SafeFloatCast(object? value) => value switch
    {
        null => 0,
        long number => number,
        double number => (float)number,
        int number => number,
        string text => float.Parse(text, NumberStyles.Float, invariant),
        float number => number,
        _ => throw Undefined(nameof(SafeFloatCast), value),
    };

    public static double SafeDoubleCast(object? value)
    {
        switch (value)
        {
            case null:
                return 0;
            case double number:
                return number;
            case float number:
                return number;
            case int number:
                return number;
            case long number:
                return number;
            case string text:
                return double.Parse(text, NumberStyles.Float, invariant);
            default:
                LogUndefined(nameof(SafeDoubleCast), value);
                return Convert.ToDouble(value, invariant);
        }
    }

    public static bool SafeBoolCast(object? value) => value switch
    {
        null => false,
        bool flag => flag,
        double number => number > 0,
        float number => number > 0,
        long number => number > 0,
        int number => number > 0,
        string text => bool.Parse(text),
        _ => throw Undefined(nameof(SafeBoolCast), value),
    };

    /// <summary>Numbers pass through a 32-bit float, so only about seven digits survive; the other casts keep all.</summary>
    public static string? SafeStringCast(object? value) => value switch
    {
        null => null,
        long number => ((float)number).ToString(invariant),
        double number => ((float)number).ToString(invariant),
        int number => ((float)number).ToString(invariant),
        IFormattable other => other.ToString(null, invariant),
        _ => value.ToString(),
    };

    public static uint SafeUIntCast(object? value, uint failedValue = 0) => value switch
    {
        null => failedValue,
        uint number => number,
        ushort number => number,
        ulong number => unchecked((uint)number),
        string text => uint.Parse(text, NumberStyles.Integer, invariant),
        Enum named => EnumValue<uint>(named, nameof(SafeUIntCast)),
        _ => throw new InvalidCastException($"SafeUIntCast cannot read a {value.GetType().Name}."),
    };

    static T EnumValue<T>(Enum named, string operation) where T : struct
    {
        LogUndefined(operation, named);
        return Convert.ChangeType(named, named.GetTypeCode(), invariant) is T number
            ? number
            : throw new InvalidCastException($"{operation} cannot read a {named.GetType().Name}.");
    }

    static InvalidCastException Undefined(string operation, object value)
    {
        LogUndefined(operation, value);
        return new InvalidCastException($"{operation} cannot read a {value.GetType().Name}.");
    }

    static void LogUndefined(string operation, object value) =>
        Trace.TraceError($"{operation}->Type: {value.GetType().Name} not defined! {value}");
}
