using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Generates texture mipmaps on the CPU. With software rendering, the driver would take several frames for them.</summary>
static class Mipmaps
{
    /// <summary>Uploads an image and its mipmaps to the bound texture.</summary>
    /// <param name="pixels">Four bytes per pixel, with premultiplied alpha.</param>
    public static void Upload(GL gl, int width, int height, ReadOnlySpan<byte> pixels)
    {
        // The filter is set before the upload. Otherwise, the driver would first allocate memory for one level only, and move it later.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.LinearMipmapLinear);
        uint[] buffer = ArrayPool<uint>.Shared.Rent(Math.Max(width / 2, 1) * Math.Max(height / 2, 1));
        var levelPixels = MemoryMarshal.Cast<byte, uint>(pixels);
        for (int level = 0; ; level++)
        {
            gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba,
                PixelType.UnsignedByte, levelPixels);
            if (width == 1 && height == 1) break;
            // The first level is copied to the buffer, and each further level is halved in place.
            Halve(levelPixels, width, height, buffer);
            width = Math.Max(width / 2, 1);
            height = Math.Max(height / 2, 1);
            levelPixels = buffer.AsSpan(0, width * height);
        }
        ArrayPool<uint>.Shared.Return(buffer);
    }

    /// <summary>Averages four pixels, separately for each colour channel.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static uint Average(uint a, uint b, uint c, uint d)
    {
        // Processes two of the four channels at a time, so that there is space between them for the sums.
        const uint EvenChannels = 0x00FF00FF;
        const uint Rounding = 0x00020002;
        uint even = (a & EvenChannels) + (b & EvenChannels) + (c & EvenChannels) + (d & EvenChannels) + Rounding;
        uint odd = (a >> 8 & EvenChannels) + (b >> 8 & EvenChannels) + (c >> 8 & EvenChannels) + (d >> 8 & EvenChannels) + Rounding;
        return even >> 2 & EvenChannels | (odd >> 2 & EvenChannels) << 8;
    }

    // Halves the size of an image. Source and target may share memory.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Halve(ReadOnlySpan<uint> source, int width, int height, Span<uint> target)
    {
        int targetWidth = Math.Max(width / 2, 1);
        int targetHeight = Math.Max(height / 2, 1);
        int rightOffset = width > 1 ? 1 : 0;
        int lowerOffset = height > 1 ? width : 0;
        for (int y = 0; y < targetHeight; y++)
        {
            int sourceY = 2 * y + GetOddSizeShift(y, targetHeight, height);
            int rowStart = sourceY * width;
            for (int x = 0; x < targetWidth; x++)
            {
                int sourceX = 2 * x + GetOddSizeShift(x, targetWidth, width);
                int upper = rowStart + sourceX;
                int lower = upper + lowerOffset;
                target[y * targetWidth + x] =
                    Average(source[upper], source[upper + rightOffset], source[lower], source[lower + rightOffset]);
            }
        }
    }

    // Returns 1 in the second half of an image with an odd width or height, otherwise 0. The middle column or row is skipped, so that the
    // edges stay the same.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static int GetOddSizeShift(int targetIndex, int targetLength, int sourceLength) =>
        targetIndex > targetLength / 2 ? sourceLength & 1 : 0;
}
