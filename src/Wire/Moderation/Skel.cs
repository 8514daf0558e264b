namespace Brinewake.Wire;

/// <summary>
/// What is left of a text without its disguises: letters from a to z and digits. Each knows where in the text its sign stands, and in
/// which of the words between blanks.
/// </summary>
sealed record Skel(string Text, IReadOnlyList<(Range Place, int Word)> Signs)
{
    /// <summary>
    /// Whether somebody can read a word here. One that runs over a blank must begin and end with a word: "s h i t" does, "was hit" does not.
    /// </summary>
    public bool IsReadable(int start, int length)
    {
        var (first, last) = (Signs[start].Word, Signs[start + length - 1].Word);
        return IsWithinWord(start, length)
            || ((start == 0 || Signs[start - 1].Word != first) && (start + length == Signs.Count || Signs[start + length].Word != last));
    }

    public bool IsWithinWord(int start, int length) => Signs[start].Word == Signs[start + length - 1].Word;

    /// <summary>The part of the text that these signs come from, with all that stands between them.</summary>
    public Range PlaceOf(int start, int length) => Signs[start].Place.Start..Signs[start + length - 1].Place.End;
}
