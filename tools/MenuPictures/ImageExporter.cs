using SkiaSharp;

namespace Toybox.MenuPictures;

/// <summary>Renders scenes at twice their size, and saves them as scaled-down images.</summary>
sealed class ImageExporter : IDisposable
{
    const int Supersampling = 2;
    const int WebpQuality = 84;

    readonly Window window;
    readonly FrameRenderer frameRenderer;

    public ImageExporter()
    {
        Screen.Resize(width: 64, height: 64);
        window = new("Toybox", width: 64, height: 64, offscreen: true);
        frameRenderer = new(window.GL);
    }

    /// <summary>Renders a scene and saves the image.</summary>
    /// <param name="cornerFraction">Corner radius, as a fraction of the height.</param>
    public void SaveImage(Scene scene, int width, int height, string path, float cornerFraction = 0)
    {
        using var bitmap = Render(scene, width, height, cornerFraction);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Webp, WebpQuality);
        Console.WriteLine($"{path} {file.Length >> 10} KB");
    }

    /// <summary>Renders a scene to a bitmap.</summary>
    /// <param name="cornerFraction">Corner radius, as a fraction of the height.</param>
    public SKBitmap Render(Scene scene, int width, int height, float cornerFraction)
    {
        World.Start();
        Scenes.Open(scene);
        var target = new RenderTexture(width * Supersampling, height * Supersampling);
        Camera.All[0].RenderTarget = target;
        World.Simulate(.6f);
        frameRenderer.Render(Quality.High);
        using var rendered = SKBitmap.Decode(target.CopyToTexture().ToPng());

        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        using var edge = new SKRoundRect(new(0, 0, width, height), cornerFraction * height);
        canvas.ClipRoundRect(edge, antialias: true);
        using var image = SKImage.FromBitmap(rendered);
        canvas.DrawImage(image, new SKRect(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return bitmap;
    }

    public void Dispose()
    {
        frameRenderer.Dispose();
        window.Dispose();
    }
}
