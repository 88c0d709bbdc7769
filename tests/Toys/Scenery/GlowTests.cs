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
    public void The_shine_of_a_fire_is_not_cut_off_where_the_ground_begins()
    {
        PlaySession.Open<Night>().Wait(.5f);
        var fire = Scenes.FindAll<Glow>().Single();
        using var photo = new ScreenCapture(Quality.Low);
        using SKBitmap lit = photo.CaptureBitmap();
        fire.IsEnabled = false;
        using SKBitmap dark = photo.CaptureBitmap();

        var position = Camera.Main!.ToScreen(fire.Transform.Position);
        int x = (int)position.X;
        int top = lit.Height - (int)position.Y;
        int[] shine = [.. Enumerable.Range(top, lit.Height - top).Select(y => lit.GetPixel(x, y).Red - dark.GetPixel(x, y).Red)];
        Assert.True(shine[0] > 50);
        Assert.All(shine.Zip(shine.Skip(1)), static pair => Assert.InRange(pair.First - pair.Second, -12, 12));
    }
}
