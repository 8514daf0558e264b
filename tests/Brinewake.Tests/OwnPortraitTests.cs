using Quarvel.Corvane;
using Quarvel.Corvane.Customization;
using Quarvel.Corvane.Interface;
using SkiaSharp;

namespace Brinewake.Tests;

/// <summary>A player shows a picture of his own, with a real server that keeps it.</summary>
public sealed class OwnPortraitTests : TwoPlayerTest
{
    [Fact]
    public void A_picture_is_worn_and_replaced_for_a_token()
    {
        LineOf(Ida).Call("trial/Give", "{\"currencies\":{\"Gold\":100}}", static _ => { });
        In(Ida, () =>
        {
            LetAllGoUp();
            Step(seconds: 1);
            GoldCurrency.Set(100);
            Tap("Tabs/Profile");
            WaitFor<ProfilePanel>();
            Choose(SKColors.Red);
            Tap("Ways/Portrait");
            StepUntil(static () => CustomPortraits.IsKnown, 10, "the empty slot is known");
            Step(seconds: 0.5);
            Tap("Own1");
            Cut();
            StepUntil(static () => CustomPortraits.AddressOf(1) is not null, 20, "the picture has passed");
            Step(seconds: 1);
            Tap("Own1");
            var first = Profile.Instance.ActiveAvatar!.ImageUrl;
            Assert.Equal((CustomPortraits.AddressOf(1), SKColors.Red), (first, Look()));

            Choose(SKColors.Lime);
            Step(seconds: 1);
            Tap("Ways/Portrait");
            Step(seconds: 1);
            Tap("Place/Replace");
            Step(seconds: 1);
            Tap("Yes");
            Cut();
            // It is worn already, so the new one shows at once.
            StepUntil(() => Profile.Instance.ActiveAvatar!.ImageUrl != first, 20, "the new picture is worn");
            Assert.Equal((SKColors.Lime, 0, 0), (Look(), GoldCurrency.Amount, CustomPortraits.CountTokenPortraitChange));
            RestartProcess();
            StartProgram();
            Assert.Equal(SKColors.Lime, Look());
        });
    }

    /// <summary>A wide photo whose right third has this color.</summary>
    void Choose(SKColor color)
    {
        var photo = Bitmap.Draw(900, 300, 1, canvas =>
        {
            canvas.Clear(SKColors.Black);
            using var paint = new SKPaint { Color = color };
            canvas.DrawRect(600, 0, 300, 300, paint);
        });
        File.WriteAllBytes(Host.FileToPick = Path.Combine(DataFolder, "photo.png"), photo.ToPng());
    }

    /// <summary>Moves the photo until its right end is in the square.</summary>
    void Cut()
    {
        StepUntil(static () => WindowManager.CurrentWindow is PictureCropWindow, 10, "the photo can be cut");
        Step(seconds: 0.5);
        var view = Find<PanArea>("View").Owner.Element!;
        Drag(view.ToScreen(new(100, 0)), view.ToScreen(new(-220, 0)));
        Tap("OK");
    }

    SKColor Look()
    {
        Image? seen = null;
        Profile.Instance.ActiveAvatar!.SetAvatar(image => seen = image);
        StepUntil(() => seen is not null, 10, "the picture has come");
        var (bitmap, at) = (((PixelImage)seen!).Bitmap, ((PixelImage)seen).Bitmap.Pixels.Length / 2);
        return new SKColor(bitmap.Pixels[at], bitmap.Pixels[at + 1], bitmap.Pixels[at + 2]);
    }
}
