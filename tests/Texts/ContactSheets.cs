using SkiaSharp;

namespace Toybox.Texts.Tests;

/// <summary>Combines screenshots into as few contact sheets as possible, scaled to half their size.</summary>
/// <param name="path">Path of the sheets without number and extension.</param>
sealed class ContactSheets(string path) : IDisposable
{
    const int Columns = 3;
    const int Width = 640;
    const int Gap = 10;
    const int CaptionHeight = 26;
    const int Height = 1900;

    readonly ScreenCapture capture = new(Quality.High);
    readonly float[] columnHeights = new float[Columns];
    SKBitmap sheet = new(Columns * (Width + Gap) + Gap, Height);
    int savedSheets;

    /// <summary>Adds a screenshot of the current frame to the shortest column of the contact sheet.</summary>
    public void Add(string name)
    {
        using var bitmap = capture.CaptureBitmap();
        float height = bitmap.Height * (float)Width / bitmap.Width;
        int column = Array.IndexOf(columnHeights, columnHeights.Min());
        if (columnHeights[column] > 0 && columnHeights[column] + height + CaptionHeight + Gap > Height)
        {
            Save();
            column = 0;
        }
        using var canvas = new SKCanvas(sheet);
        if (columnHeights.Max() == 0) canvas.Clear(SKColors.White);
        float x = Gap + column * (Width + Gap);
        float y = columnHeights[column];
        canvas.Draw(name, x + Width / 2, y, size: 18, Palette.Night);
        using var image = SKImage.FromBitmap(bitmap);
        canvas.DrawImage(image, SKRect.Create(x, y + CaptionHeight, Width, height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        columnHeights[column] += height + CaptionHeight + Gap;
    }

    public void Dispose()
    {
        Save();
        sheet.Dispose();
        capture.Dispose();
    }

    void Save()
    {
        savedSheets++;
        using var filledPart = new SKBitmap();
        sheet.ExtractSubset(filledPart, new(0, 0, sheet.Width, (int)MathF.Min(columnHeights.Max(), Height)));
        ImageFile.Save(filledPart, $"{path} {savedSheets}.jpg");
        Array.Clear(columnHeights);
    }
}
