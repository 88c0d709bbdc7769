using SkiaSharp;

namespace Toybox.Texts.Tests;

/// <summary>Collects pictures of screens, half as large, on as few sheets as they need.</summary>
sealed class ContactSheets(string path) : IDisposable
{
    const int Columns = 3;
    const int Width = 640;
    const int Gap = 10;
    const int CaptionHeight = 26;
    const int Height = 1900;

    readonly ScreenCapture photo = new(Quality.High);
    readonly float[] columnHeights = new float[Columns];
    SKBitmap sheet = new(Columns * (Width + Gap) + Gap, Height);
    int count;

    /// <summary>Draws what the screen shows now.</summary>
    public void Add(string name)
    {
        using var bitmap = photo.Take();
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
        canvas.Draw(name, x + Width / 2, y, 18, Palette.Night);
        using var image = SKImage.FromBitmap(bitmap);
        canvas.DrawImage(image, SKRect.Create(x, y + CaptionHeight, Width, height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        columnHeights[column] += height + CaptionHeight + Gap;
    }

    public void Dispose()
    {
        Save();
        sheet.Dispose();
        photo.Dispose();
    }

    void Save()
    {
        using var used = new SKBitmap();
        sheet.ExtractSubset(used, new(0, 0, sheet.Width, (int)MathF.Min(columnHeights.Max(), Height)));
        ImageFile.Save(used, $"{path} {++count}.jpg");
        Array.Clear(columnHeights);
    }
}
