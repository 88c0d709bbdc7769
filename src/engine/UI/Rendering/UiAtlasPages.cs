using Silk.NET.OpenGL;
using SkiaSharp;

namespace Toybox;

/// <summary>Pages of a texture atlas, packed with small images row by row.</summary>
sealed class UiAtlasPages(GL gl)
{
    /// <summary>Maximum width and height of an image, in pixels.</summary>
    public const int MaxImageWidth = 512;

    // Width of the transparent border that separates neighbouring images, in pixels.
    const int Padding = 1;

    // Width of a page, which has space for two of the largest images. Creating larger pages would delay the frame in which they are first
    // needed.
    const int PageWidth = 2 * (MaxImageWidth + 2 * Padding);
    const int PageHeight = MaxImageWidth + 2 * Padding;
    const int MaxPages = 32;
    const int NearlyFullPages = 24;

    readonly List<uint> pages = [];
    readonly ShelfPacker packer = new(PageWidth, PageHeight);
    int currentPage;

    /// <summary>Whether the atlas is nearly full. The remaining pages are then reserved for visible images and glyphs.</summary>
    public bool IsNearlyFull => currentPage >= NearlyFullPages;

    /// <summary>Draws an image onto a page, starting a new page if necessary. Returns its region, or null if all pages are full.</summary>
    /// <param name="offset">See <see cref="UiRegion"/>.</param>
    public UiRegion? TryAdd(int width, int height, Vector2 offset, Action<SKCanvas> draw)
    {
        if (TryMakeRoom(width + 2 * Padding, height + 2 * Padding) is not var (x, y)) return null;
        if (currentPage == pages.Count)
            pages.Add(TextureMemory.Allocate(gl, PageWidth, PageHeight, InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte));
        using var bitmap = DrawPadded(width, height, draw);
        Upload(bitmap, x, y);
        Vector2 corner = new(x + Padding, y + Padding);
        Vector2 pageSize = new(PageWidth, PageHeight);
        return new(pages[currentPage], corner / pageSize, (corner + new Vector2(width, height)) / pageSize, offset, new(width, height));
    }

    /// <summary>Starts again at the first page, overwriting the old images.</summary>
    public void Restart()
    {
        currentPage = 0;
        packer.Clear();
    }

    /// <summary>Deletes all pages.</summary>
    public void DeleteAll()
    {
        foreach (uint texture in pages) gl.DeleteTexture(texture);
        pages.Clear();
    }

    // Returns the corner of the space on the current page, or null if all pages are full.
    (int X, int Y)? TryMakeRoom(int width, int height)
    {
        if (packer.TryAdd(width, height) is { } corner) return corner;
        if (currentPage + 1 == MaxPages) return null;
        currentPage++;
        packer.Clear();
        return packer.TryAdd(width, height);
    }

    static SKBitmap DrawPadded(int width, int height, Action<SKCanvas> draw)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width + 2 * Padding, height + 2 * Padding, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(Padding, Padding);
        draw(canvas);
        return bitmap;
    }

    unsafe void Upload(SKBitmap bitmap, int x, int y)
    {
        gl.BindTexture(TextureTarget.Texture2D, pages[currentPage]);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 4);
        gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)bitmap.Width, (uint)bitmap.Height, PixelFormat.Rgba,
            PixelType.UnsignedByte, (void*)bitmap.GetPixels());
    }
}
