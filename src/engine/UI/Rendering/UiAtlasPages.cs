using Silk.NET.OpenGL;
using SkiaSharp;

namespace Toybox;

/// <summary>Pages of a texture atlas, which are filled with small images row by row.</summary>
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

    readonly List<uint> pages = [];
    readonly ShelfPacker packer = new(PageWidth, PageHeight);
    int currentPage;

    /// <summary>Whether the atlas is almost full. The remaining pages are then reserved for visible images and glyphs.</summary>
    public bool IsNearlyFull => currentPage >= MaxPages * 3 / 4;

    /// <summary>Finds space for an image, in a new row or page if necessary. Returns false if all pages are full.</summary>
    public bool TryMakeRoom(int width, int height)
    {
        if (packer.TryMakeRoom(width + 2 * Padding, height + 2 * Padding)) return true;
        if (currentPage + 1 == MaxPages) return false;
        currentPage++;
        packer.Clear();
        return true;
    }

    /// <summary>Draws an image into the space found by <see cref="TryMakeRoom"/>, and returns its region.</summary>
    /// <param name="offset">See <see cref="UiRegion"/>.</param>
    public UiRegion Add(int width, int height, Vector2 offset, Action<SKCanvas> draw)
    {
        if (currentPage == pages.Count)
            pages.Add(TextureMemory.Allocate(gl, PageWidth, PageHeight, InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte));
        using var bitmap = DrawPadded(width, height, draw);
        Upload(bitmap);
        Vector2 corner = new(packer.X + Padding, packer.Y + Padding);
        Vector2 pageSize = new(PageWidth, PageHeight);
        packer.Add(bitmap.Width, bitmap.Height);
        return new(pages[currentPage], corner / pageSize, (corner + new Vector2(width, height)) / pageSize, offset, new(width, height));
    }

    /// <summary>Starts again at the first page. New images overwrite the old ones.</summary>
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

    static SKBitmap DrawPadded(int width, int height, Action<SKCanvas> draw)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width + 2 * Padding, height + 2 * Padding, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(Padding, Padding);
        draw(canvas);
        return bitmap;
    }

    unsafe void Upload(SKBitmap bitmap)
    {
        gl.BindTexture(TextureTarget.Texture2D, pages[currentPage]);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 4);
        gl.TexSubImage2D(TextureTarget.Texture2D, 0, packer.X, packer.Y, (uint)bitmap.Width, (uint)bitmap.Height, PixelFormat.Rgba,
            PixelType.UnsignedByte, (void*)bitmap.GetPixels());
    }
}
