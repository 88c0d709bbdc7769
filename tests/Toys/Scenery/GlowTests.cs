using SkiaSharp;
using Toybox.Toys.Scenery;

namespace Toybox.Toys.Tests.Scenery;

public sealed class GlowTests
{
    sealed class Night : SubScene
    {
        protected override void Build()
        {
            LightingZone.Lighting = LightingPresets.Night;
            Add(new FloorPanel(Pattern.Plain(Palette.Leaf)));
            Add<Glow>(new(0, .5f, 0));
        }
    }

    [Fact]
    public void Glow_is_not_cut_off_at_the_ground()
    {
        PlaySession.Open<Night>().Wait(.5f);
        var fire = Scenes.FindAll<Glow>().Single();
        using var capture = new ScreenCapture(Quality.Low);
        using SKBitmap lit = capture.CaptureBitmap();
        fire.IsEnabled = false;
        using SKBitmap dark = capture.CaptureBitmap();

        var position = Camera.Main!.ToScreen(fire.Transform.Position);
        int x = (int)position.X;
        int y = lit.Height - (int)position.Y;
        // Brightness of the glow, from its centre downward.
        int[] glow = [.. Enumerable.Range(y, lit.Height - y).Select(row => lit.GetPixel(x, row).Red - dark.GetPixel(x, row).Red)];
        Assert.True(glow[0] > 50);
        Assert.All(glow.Zip(glow.Skip(1)), static pair => Assert.InRange(pair.First - pair.Second, -12, 12));
    }
}
