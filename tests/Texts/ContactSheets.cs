using SkiaSharp;

namespace Toybox.Texts.Tests;

/// <summary>Combines screenshots into as few contact sheets as possible, scaled to half their size.</summary>
/// <param name="pathPrefix">Path of the sheets without number and extension.</param>
sealed class ContactSheets(string pathPrefix) : IDisposable
{
    const int Columns = 3;
    const int PictureWidth = 640;
    const int Gap = 10;
    const int CaptionHeight = 26;
    const int SheetHeight = 1900;

    readonly ScreenCapture capture = new(Quality.High);
    readonly float[] columnHeights = new float[Columns];
    SKBitmap sheet = new(Columns * (PictureWidth + Gap) + Gap, SheetHeight);
    int savedSheets;

    /// <summary>Adds a screenshot of the current frame to the shortest column of the contact sheet.</summary>
    public void AddScreenshot(string caption)
    {
        using var bitmap = capture.CaptureBitmap();
        float height = bitmap.Height * (float)PictureWidth / bitmap.Width;
        int column = Array.IndexOf(columnHeights, columnHeights.Min());
        if (columnHeights[column] > 0 && columnHeights[column] + height + CaptionHeight + Gap > SheetHeight)
        {
            Save();
            column = 0;
        }
        using var canvas = new SKCanvas(sheet);
        if (columnHeights.Max() == 0) canvas.Clear(SKColors.White);
        float x = Gap + column * (PictureWidth + Gap);
        float y = columnHeights[column];
        canvas.Draw(caption, x + PictureWidth / 2, y, size: 18, Palette.Night);
        using var image = SKImage.FromBitmap(bitmap);
        canvas.DrawImage(image, SKRect.Create(x, y + CaptionHeight, PictureWidth, height),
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
        if (columnHeights.Max() == 0) return;
        savedSheets++;
        using var filledPart = new SKBitmap();
        sheet.ExtractSubset(filledPart, new(0, 0, sheet.Width, (int)MathF.Min(columnHeights.Max(), SheetHeight)));
        ImageFile.Save(filledPart, $"{pathPrefix} {savedSheets}.jpg");
        Array.Clear(columnHeights);
    }
}
