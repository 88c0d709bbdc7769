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
    readonly SKBitmap sheet = new(Columns * (PictureWidth + Gap) + Gap, SheetHeight);
    int savedSheets;

    bool IsEmpty => columnHeights.Max() == 0;

    /// <summary>Adds a screenshot of the current frame to the shortest column of the contact sheet.</summary>
    public void AddScreenshot(string caption)
    {
        using var bitmap = capture.CaptureBitmap();
        float height = bitmap.Height * (float)PictureWidth / bitmap.Width;
        int column = FindColumn(height);
        using var canvas = new SKCanvas(sheet);
        if (IsEmpty) canvas.Clear(SKColors.White);
        float x = Gap + column * (PictureWidth + Gap);
        float y = columnHeights[column];
        canvas.Draw(caption, x + PictureWidth / 2, y, size: 18, Palette.Night);
        using var image = SKImage.FromBitmap(bitmap);
        canvas.DrawImage(image, SKRect.Create(x, y + CaptionHeight, PictureWidth, height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        columnHeights[column] += height + CaptionHeight + Gap;
    }

    // Returns the shortest column. If it has no room for the picture, saves the sheet and begins with the first column of the next one.
    int FindColumn(float pictureHeight)
    {
        int column = Array.IndexOf(columnHeights, columnHeights.Min());
        bool hasRoom = columnHeights[column] + pictureHeight + CaptionHeight + Gap <= SheetHeight;
        if (hasRoom || columnHeights[column] == 0) return column;
        Save();
        return 0;
    }

    public void Dispose()
    {
        Save();
        sheet.Dispose();
        capture.Dispose();
    }

    void Save()
    {
        if (IsEmpty) return;
        savedSheets++;
        using var filledPart = new SKBitmap();
        sheet.ExtractSubset(filledPart, new(0, 0, sheet.Width, (int)MathF.Min(columnHeights.Max(), SheetHeight)));
        ImageFile.Save(filledPart, $"{pathPrefix} {savedSheets}.jpg");
        Array.Clear(columnHeights);
    }
}
