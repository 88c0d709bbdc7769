using System.Buffers.Binary;

namespace Quillmark.Announcements;

/// <summary>
/// Ring buffer of IDs in a file, which overwrites the oldest ID when full. A two-byte header contains the file position of the next slot.
/// Each slot holds a 16-byte ID.
/// </summary>
/// <param name="file">Readable and writable file stream.</param>
/// <param name="capacity">Maximum number of IDs.</param>
sealed class GuidRingBuffer(Stream file, ushort capacity)
{
    const int HeaderSize = 2;
    const int SlotSize = 16;

    public IEnumerable<Guid> Read()
    {
        byte[] slot = new byte[SlotSize];
        file.Position = HeaderSize;
        while (file.ReadAtLeast(slot, SlotSize, throwOnEndOfStream: false) == SlotSize) yield return new(slot);
    }

    public void Write(IEnumerable<Guid> guids)
    {
        int slot = FindNextSlot();
        foreach (var guid in guids.TakeLast(capacity))
        {
            file.Position = GetPosition(slot);
            file.Write(guid.ToByteArray());
            slot = (slot + 1) % capacity;
        }
        WriteNextSlot(slot);
    }

    static int GetPosition(int slot) => HeaderSize + slot * SlotSize;

    // Returns the index of the slot for the next ID.
    int FindNextSlot()
    {
        bool isFull = file.Length >= SlotSize * capacity;
        return isFull ? ReadNextSlot() : (int)Math.Max(file.Length - HeaderSize, 0) / SlotSize;
    }

    // Returns the index of the next slot from the header of the file, or 0 if the header is damaged.
    int ReadNextSlot()
    {
        Span<byte> header = stackalloc byte[HeaderSize];
        file.Position = 0;
        file.ReadExactly(header);
        int position = BinaryPrimitives.ReadUInt16LittleEndian(header);
        int slot = position / SlotSize;
        bool isValid = slot < capacity && position == GetPosition(slot);
        return isValid ? slot : 0;
    }

    void WriteNextSlot(int slot)
    {
        Span<byte> header = stackalloc byte[HeaderSize];
        BinaryPrimitives.WriteUInt16LittleEndian(header, (ushort)GetPosition(slot));
        file.Position = 0;
        file.Write(header);
    }
}
