using SkiaSharp;

namespace Toybox.Playthroughs;

/// <summary>Image that shows twelve screenshots with captions, in rows from left to right.</summary>
sealed class ContactSheet : IDisposable
{
    public const int CellCount = Columns * Rows;

    const int Columns = 3;
    const int Rows = 4;

    // Size of a screenshot, in pixels.
    const int Width = 656;
    const int Height = 369;

    const int Gap = 8;
    const int CaptionHeight = 38;

    readonly SKBitmap bitmap = new(Columns * (Width + Gap) + Gap, Rows * (Height + CaptionHeight) + Gap);
    readonly SKCanvas canvas;

    public ContactSheet()
    {
        canvas = new(bitmap);
        canvas.Clear(new(250, 247, 240));
    }

    public void Draw(int cell, SKBitmap screenshot, StoryboardFrame frame)
    {
        float x = Gap + cell % Columns * (Width + Gap);
        float y = Gap + cell / Columns * (Height + CaptionHeight);
        using var image = SKImage.FromBitmap(screenshot);
        canvas.DrawImage(image, SKRect.Create(x, y, Width, Height), new SKSamplingOptions(SKFilterMode.Linear));
        DrawCaption(frame, x + Width / 2, y + Height + 2);
    }

    public void Save(string path) => ImageFile.Save(bitmap, path);

    public void Dispose()
    {
        canvas.Dispose();
        bitmap.Dispose();
    }

    void DrawCaption(StoryboardFrame frame, float x, float y)
    {
        const float FontSize = 22;
        // Maximum length of a caption at the full font size, in characters. Longer captions are scaled down.
        const int MaxLettersAtFullSize = 58;
        string caption = $"{frame.FrameNumber * Time.FrameSeconds:F0} s   {char.ToUpperInvariant(frame.Caption[0])}{frame.Caption[1..]}";
        float scale = MathF.Min(1, MaxLettersAtFullSize / (float)caption.Length);
        canvas.Draw(caption, x, y, FontSize * scale, Palette.Night);
    }
}
