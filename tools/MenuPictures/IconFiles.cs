using System.Buffers.Binary;
using System.Text;
using SkiaSharp;

namespace Toybox.MenuPictures;

/// <summary>Saves the app icon as a PNG file, an ICO file for Windows and an ICNS file for macOS.</summary>
static class IconFiles
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public static void Save(SKBitmap bitmap, string pngPath, string icoPath, string icnsPath)
    {
        File.WriteAllBytes(pngPath, ResizeToPng(bitmap, size: 256));
        SaveForWindows(bitmap, icoPath);
        SaveForMac(bitmap, icnsPath);
    }

    static void SaveForWindows(SKBitmap bitmap, string path)
    {
        const ushort Reserved = 0;
        const ushort IconType = 1;
        const int HeaderSize = 6;
        const int EntrySize = 16;
        int[] sizes = [16, 24, 32, 48, 64, 256];
        using var file = new BinaryWriter(File.Create(path));
        file.Write(Reserved);
        file.Write(IconType);
        file.Write((ushort)sizes.Length);
        byte[][] pictures = [.. sizes.Select(size => ResizeToPng(bitmap, size))];
        int dataOffset = HeaderSize + EntrySize * sizes.Length;
        foreach (var (size, data) in sizes.Zip(pictures))
        {
            WriteEntry(size, data.Length, dataOffset);
            dataOffset += data.Length;
        }
        foreach (byte[] data in pictures) file.Write(data);

        void WriteEntry(int size, int length, int offset)
        {
            const byte PaletteSize = 0;
            const ushort ColourPlanes = 1;
            const ushort BitsPerPixel = 32;
            // A size of 256 is stored as 0 in this format.
            byte storedSize = (byte)(size == 256 ? 0 : size);
            file.Write([storedSize, storedSize, PaletteSize, (byte)Reserved]);
            file.Write(ColourPlanes);
            file.Write(BitsPerPixel);
            file.Write(length);
            file.Write(offset);
        }
    }

    static void SaveForMac(SKBitmap bitmap, string path)
    {
        (string Kind, int Size)[] iconTypes = [("icp4", 16), ("icp5", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512)];
        var parts = iconTypes.Select(wanted => (wanted.Kind, Data: ResizeToPng(bitmap, wanted.Size))).ToList();
        using var file = File.Create(path);
        WriteChunkHeader("icns", parts.Sum(static part => 8 + part.Data.Length));
        foreach (var (kind, data) in parts)
        {
            WriteChunkHeader(kind, data.Length);
            file.Write(data);
        }

        void WriteChunkHeader(string kind, int length)
        {
            file.Write(Encoding.ASCII.GetBytes(kind));
            Span<byte> totalLength = stackalloc byte[4];
            BinaryPrimitives.WriteInt32BigEndian(totalLength, 8 + length);
            file.Write(totalLength);
        }
    }

    static byte[] ResizeToPng(SKBitmap bitmap, int size)
    {
        using var small = bitmap.Resize(new SKSizeI(size, size), smooth);
        using var data = small.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
