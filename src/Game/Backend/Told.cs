namespace Quarvel.Corvane;

/// <summary>A good answer: in the form that its caller reads, and whole, as the tables of <see cref="AnswerTables"/> read it.</summary>
readonly record struct Told<TAnswer>(TAnswer Answer, Record All)
{
    public static Told<TAnswer> Read(Record all) => new(Forms.Read<TAnswer>(all), all);
}
