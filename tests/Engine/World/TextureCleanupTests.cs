using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Toybox.Engine.Tests;

public sealed class TextureCleanupTests
{
    [Fact]
    public void Textures_release_their_pixels_unless_they_were_changed()
    {
        Texture unchanged = Texture.FromDrawing(width: 4, height: 4, static canvas => canvas.Clear(SKColors.Red));
        Texture changed = Texture.FromDrawing(width: 4, height: 4, static canvas => canvas.Clear(SKColors.Red));
        var fromPixels = Texture.FromPixels(width: 1, height: 1, [0, 255, 0, 255]);
        changed.Crop(0, 0, width: 2, height: 2).DrawOnto(static canvas => canvas.Clear(SKColors.Blue));
        var pixels = PixelsOf(unchanged);
        FinishedCleanup.Run();

        Assert.False(pixels.IsAlive);
        Assert.Equal(new RgbaColour(1, 0, 0), unchanged.GetPixel(0, 0));
        Assert.Equal(new RgbaColour(0, 0, 1), changed.GetPixel(0, 0));
        Assert.Equal(new RgbaColour(0, 1, 0), fromPixels.GetPixel(0, 0));
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference PixelsOf(Texture texture) => new(texture.Bitmap);
}
