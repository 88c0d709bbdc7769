using SkiaSharp;

namespace Mobbi.TrainSetGo;

/// <summary>The clouds behind which the train gets from one place to another.</summary>
static class CloudBank
{
    const int Width = 4096, Rows = 5, Columns = 8;

    const float Fringe = 420;

    static readonly Vector2 size = new(680, 425);

    static readonly Colour shade = Palette.Sky.Mix(Palette.Milk, .4f);

    static readonly Picture cloud = Picture.Draw(512, 320, canvas =>
    {
        using var light = SKShader.CreateLinearGradient(new(0, 0), new(0, 310),
            [SKColors.White, SKColors.White, new(shade.Red, shade.Green, shade.Blue)], [0, .22f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light, IsAntialias = true };
        canvas.DrawCircle(215, 112, 104, paint);
        canvas.DrawCircle(345, 140, 76, paint);
        canvas.DrawCircle(105, 170, 62, paint);
        canvas.DrawCircle(425, 195, 52, paint);
        canvas.DrawRoundRect(new SKRect(6, 180, 506, 314), 67, 67, paint);
    });

    public static TransitionWipe AddCloudBank(this Scene scene)
    {
        var root = scene.Add("Clouds").With<UiRoot>(root => (root.ReferenceSize, root.SortingOrder) = (new(1280, 720), 10));
        var strip = root.Rect.Add("Cloud strip", new(Width, 0), anchor: new(1, .5f));
        (strip.AnchorLow, strip.AnchorHigh, strip.Pivot, strip.AnchoredPosition) = (new(1, 0), new(1, 1), new(0, .5f), default);
        strip.Add("Haze").Fill(new(Fringe, 0, Fringe, 0)).With<UiImage>(haze => haze.Colour = shade);
        for (int row = Rows - 1; row >= 0; row--)
            for (int column = 0; column < Columns; column++)
            {
                // Laid like bricks, and each a little off its place.
                float along = (column + row % 2 * .4f) / (Columns - .6f), wobble = MathF.Sin(row * 2.4f + column * 4.1f);
                var puff = strip.Add("Cloud", size * (.92f + .08f * wobble), anchor: new(0, row / (Rows - 1f)));
                (puff.Pivot, puff.AnchoredPosition) = (new(.5f), new(size.X / 2 + along * (Width - size.X), 40 * wobble));
                puff.With<UiImage>(image => (image.Picture, image.ReceivesTouches) = (cloud, false));
            }
        return root.With<TransitionWipe>(wipe => (wipe.canvas, wipe.clouds, wipe.cloudsWidth, wipe.fringe) = (root, strip, Width, Fringe));
    }
}
