using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>The ever smaller copies of a texture. Without a graphics card, the driver takes several frames' time to make them.</summary>
static class Mipmaps
{
    /// <summary>Fills the texture that is bound with a picture and its copies.</summary>
    /// <param name="pixels">Four bytes each, premultiplied.</param>
    public static void Send(GL gl, int width, int height, ReadOnlySpan<byte> pixels)
    {
        // Said first: otherwise the driver makes room for the picture alone, and moves it when the copies come.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.LinearMipmapLinear);
        uint[] room = ArrayPool<uint>.Shared.Rent(Math.Max(width / 2, 1) * Math.Max(height / 2, 1));
        var shown = MemoryMarshal.Cast<byte, uint>(pixels);
        for (int level = 0; ; level++)
        {
            gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba,
                PixelType.UnsignedByte, shown);
            if (width == 1 && height == 1) break;
            Halve(shown, width, height, room);
            width = Math.Max(width / 2, 1);
            height = Math.Max(height / 2, 1);
            shown = room.AsSpan(0, width * height);
        }
        ArrayPool<uint>.Shared.Return(room);
    }

    /// <summary>The mean of four pixels. Every other colour has room to be summed in place.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static uint Average(uint a, uint b, uint c, uint d)
    {
        const uint EveryOther = 0x00FF00FF, Half = 0x00020002;
        uint even = (a & EveryOther) + (b & EveryOther) + (c & EveryOther) + (d & EveryOther) + Half;
        uint odd = (a >> 8 & EveryOther) + (b >> 8 & EveryOther) + (c >> 8 & EveryOther) + (d >> 8 & EveryOther) + Half;
        return even >> 2 & EveryOther | (odd >> 2 & EveryOther) << 8;
    }

    // May write over what it reads. An odd row or column is left out in the middle, so that the picture keeps its edges.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Halve(ReadOnlySpan<uint> from, int width, int height, Span<uint> to)
    {
        int wide = Math.Max(width / 2, 1);
        int high = Math.Max(height / 2, 1);
        int right = width > 1 ? 1 : 0;
        int below = height > 1 ? width : 0;
        for (int y = 0; y < high; y++)
        {
            int row = (2 * y + (y > high / 2 ? height & 1 : 0)) * width;
            for (int x = 0; x < wide; x++)
            {
                int at = row + 2 * x + (x > wide / 2 ? width & 1 : 0);
                to[y * wide + x] = Average(from[at], from[at + right], from[at + below], from[at + below + right]);
            }
        }
    }
}
