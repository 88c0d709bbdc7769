using System.Buffers.Binary;
using System.Collections;

namespace Quillmark.Announcements;

/// <summary>
/// Stores the IDs of announcements in a file that serves as a ring buffer. A header of two bytes contains the index of the next slot, and
/// each slot contains an ID of 16 bytes.
/// </summary>
/// <param name="streamGetter">Opens the file for reading and writing.</param>
/// <param name="maxGuids">Capacity of the ring buffer.</param>
public sealed class StreamGuidCollection(Func<Stream> streamGetter, ushort maxGuids) : IGuidCollection
{
    const int HeaderSize = 2;
    const int GuidSize = 16;

    readonly long slotsLength = GuidSize * maxGuids;

    public INewGuidsSet GetNewGuidsSet(IEnumerable<Guid> guids)
    {
        var knownGuids = new HashSet<Guid>();
        using var file = streamGetter();
        Span<byte> slot = stackalloc byte[GuidSize];
        file.Position = HeaderSize;
        while (file.ReadAtLeast(slot, GuidSize, throwOnEndOfStream: false) == GuidSize) knownGuids.Add(new(slot));
        return new NewGuidsSet([.. guids.Except(knownGuids)], this);
    }

    void Write(IEnumerable<Guid> guids)
    {
        using var file = streamGetter();
        int slot = FindNextSlot(file);
        foreach (var guid in guids.TakeLast(maxGuids))
        {
            file.Position = GetPosition(slot);
            file.Write(guid.ToByteArray());
            slot = (slot + 1) % maxGuids;
        }
        Span<byte> header = stackalloc byte[HeaderSize];
        BinaryPrimitives.WriteUInt16LittleEndian(header, (ushort)GetPosition(slot));
        file.Position = 0;
        file.Write(header);
    }

    static int GetPosition(int slot) => HeaderSize + slot * GuidSize;

    static int GetSlot(int position) => position / GuidSize;

    // Returns the index of the ring buffer's next slot. The index is always valid, even if the file is damaged.
    int FindNextSlot(Stream file)
    {
        bool isFull = file.Length >= slotsLength;
        if (!isFull) return (int)Math.Max(file.Length - HeaderSize, 0) / GuidSize;
        Span<byte> header = stackalloc byte[HeaderSize];
        file.Position = 0;
        file.ReadExactly(header);
        int position = BinaryPrimitives.ReadUInt16LittleEndian(header);
        bool isValidPosition = position % GuidSize == HeaderSize && position < slotsLength;
        return isValidPosition ? GetSlot(position) : 0;
    }

    /// <summary>IDs of downloaded announcements that are not in the collection yet.</summary>
    /// <param name="guids">The IDs in the order of the feed.</param>
    sealed class NewGuidsSet(List<Guid> guids, StreamGuidCollection collection) : INewGuidsSet
    {
        readonly HashSet<Guid> members = [.. guids];
        bool isSaved;

        public int Count => guids.Count;

        public bool Contains(Guid guid) => members.Contains(guid);

        public void Save()
        {
            if (!isSaved) collection.Write(guids);
            isSaved = true;
        }

        public IEnumerator<Guid> GetEnumerator() => guids.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
