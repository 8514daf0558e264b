using System.Globalization;

namespace Brinewake.Bench;

/// <summary>A row of measured values, told as its median.</summary>
sealed class Figure(int capacity)
{
    readonly List<double> values = new(capacity);

    public void Add(double value) => values.Add(value);

    public double Median
    {
        get
        {
            values.Sort();
            return values.Count == 0 ? double.NaN : values[values.Count / 2];
        }
    }

    /// <summary>For what is not the same in each frame.</summary>
    public double Average => values.Average();

    public static void Print(string what, double value, string unit, string goal) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{what,-58}{value,10:0.###} {unit,-4}  {goal}"));
}
