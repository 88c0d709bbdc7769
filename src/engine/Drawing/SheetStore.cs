using Silk.NET.OpenGL;
using SkiaSharp;
using Svg.Skia;

namespace Toybox;

/// <summary>Draws sheets of pictures into textures when they are first shown.</summary>
/// <param name="cell">Width of one picture in pixels.</param>
sealed unsafe class SheetStore(GL gl, int cell)
{
    readonly Dictionary<Sheet, uint> known = [];

    public void Bind(Sheet sheet, int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        if (known.TryGetValue(sheet, out uint texture)) gl.BindTexture(TextureTarget.Texture2D, texture);
        else known[sheet] = Draw(sheet);
    }

    uint Draw(Sheet sheet)
    {
        int width = sheet.Columns * cell, height = sheet.Rows * cell;
        using var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(picture))
        using (var svg = new SKSvg())
        {
            canvas.Clear(SKColors.Transparent);
            var drawing = svg.FromSvg(sheet.Svg) ?? throw new FormatException("The sheet is no SVG.");
            canvas.Scale(width / drawing.CullRect.Width, height / drawing.CullRect.Height);
            canvas.DrawPicture(drawing);
        }
        uint texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba,
            PixelType.UnsignedByte, (void*)picture.GetPixels());
        gl.GenerateMipmap(TextureTarget.Texture2D);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.LinearMipmapLinear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        return texture;
    }
}
