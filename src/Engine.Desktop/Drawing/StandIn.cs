namespace Brinewake.Engine.Desktop;

/// <summary>What shows where a picture is missing: a pattern that nobody takes for a part of the game.</summary>
static class StandIn
{
    const int Side = 32;
    const int Stripe = 8;

    public static Bitmap Make()
    {
        var bitmap = new Bitmap(Side, Side);
        for (var i = 0; i < Side * Side; i++)
        {
            var isBright = ((i % Side) + (i / Side)) / Stripe % 2 == 0;
            var pixel = bitmap.Pixels.Slice(i * 4, 4);
            (pixel[0], pixel[1], pixel[2], pixel[3]) = isBright
                ? ((byte)226, (byte)54, (byte)46, (byte)255) : ((byte)20, (byte)20, (byte)20, (byte)255);
        }
        return bitmap;
    }
}
