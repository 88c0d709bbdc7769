using SkiaSharp;

namespace Toybox.MenuPictures;

/// <summary>Draws scenes at twice their size, and saves them small and smooth.</summary>
sealed class ImageExporter : IDisposable
{
    const int Supersampling = 2;
    const int Compression = 84;

    readonly Window window;
    readonly FrameRenderer frameRenderer;

    public ImageExporter()
    {
        Screen.Resize(64, 64);
        window = new("Toybox", 64, 64, offscreen: true);
        frameRenderer = new(window.GL);
    }

    /// <param name="corner">How round its corners are, as a share of its height.</param>
    public void SaveImage(Scene scene, int width, int height, string path, float corner = 0)
    {
        using var bitmap = Draw(scene, width, height, corner);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Webp, Compression);
        Console.WriteLine($"{path} {file.Length >> 10} KB");
    }

    /// <inheritdoc cref="SaveImage"/>
    public SKBitmap Draw(Scene scene, int width, int height, float corner)
    {
        World.Start();
        Scenes.Open(scene);
        var camera = Camera.All[0];
        var target = camera.Target = new(width * Supersampling, height * Supersampling);
        World.Run(.6f);
        frameRenderer.Render(Quality.High);
        using var drawn = SKBitmap.Decode(target.Read().ToPng());

        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        using var edge = new SKRoundRect(new(0, 0, width, height), corner * height);
        canvas.ClipRoundRect(edge, antialias: true);
        using var image = SKImage.FromBitmap(drawn);
        canvas.DrawImage(image, new SKRect(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return bitmap;
    }

    public void Dispose()
    {
        frameRenderer.Dispose();
        window.Dispose();
    }
}
