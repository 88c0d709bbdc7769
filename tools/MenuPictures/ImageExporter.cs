using SkiaSharp;

namespace Toybox.MenuPictures;

/// <summary>Renders scenes to image files with supersampling: at twice the final size, and then downscaled.</summary>
sealed class ImageExporter : IDisposable
{
    const int Supersampling = 2;
    const int WebpQuality = 84;

    // Size of the hidden window, in pixels. Scenes are rendered to textures, so it does not matter for the images.
    const int WindowSize = 64;

    // Time for which a scene is simulated before it is rendered, in seconds.
    const float SettleSeconds = .6f;

    readonly Window window;
    readonly FrameRenderer frameRenderer;

    public ImageExporter()
    {
        Screen.Resize(width: WindowSize, height: WindowSize);
        window = new("Toybox", width: WindowSize, height: WindowSize, offscreen: true);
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
        using var rendered = CaptureScene(scene, width * Supersampling, height * Supersampling);
        return ScaleWithRoundCorners(rendered, width, height, cornerFraction);
    }

    SKBitmap CaptureScene(Scene scene, int width, int height)
    {
        World.Start();
        Scenes.Open(scene);
        var target = new RenderTexture(width, height);
        Camera.All[0].RenderTarget = target;
        World.Simulate(SettleSeconds);
        frameRenderer.Render(Quality.High);
        return SKBitmap.Decode(target.CopyToTexture().ToPng());
    }

    static SKBitmap ScaleWithRoundCorners(SKBitmap rendered, int width, int height, float cornerFraction)
    {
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
