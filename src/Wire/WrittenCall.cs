namespace Brinewake.Wire;

/// <summary>A call with its request as text, for whoever stores calls or sends many kinds.</summary>
public readonly record struct WrittenCall(string Name, string Request)
{
    public static WrittenCall Of<T>(T request) where T : ICall => new(T.Name, Forms.Write(request));
}
