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

    readonly long maxLength = GuidSize * maxGuids;

    public INewGuidsSet GetNewGuidsSet(IEnumerable<Guid> guids)
    {
        var seen = new HashSet<Guid>();
        using var file = streamGetter();
        Span<byte> slot = stackalloc byte[GuidSize];
        file.Position = HeaderSize;
        while (file.ReadAtLeast(slot, GuidSize, throwOnEndOfStream: false) == GuidSize) seen.Add(new(slot));
        return new NewGuidsSet([.. guids.Except(seen)], this);
    }

    void Write(IEnumerable<Guid> guids)
    {
        using var file = streamGetter();
        long position = FindNextSlot(file);
        foreach (var guid in guids.TakeLast(maxGuids))
        {
            file.Position = position;
            file.Write(guid.ToByteArray());
            position = position + GuidSize >= maxLength ? HeaderSize : position + GuidSize;
        }
        Span<byte> header = stackalloc byte[HeaderSize];
        BinaryPrimitives.WriteUInt16LittleEndian(header, (ushort)position);
        file.Position = 0;
        file.Write(header);
    }

    // Returns the position of the ring buffer's next slot in the file. The position is always valid, even if the file is damaged.
    long FindNextSlot(Stream file)
    {
        if (file.Length < maxLength) return HeaderSize + Math.Max(file.Length - HeaderSize, 0) / GuidSize * GuidSize;
        Span<byte> header = stackalloc byte[HeaderSize];
        file.ReadExactly(header);
        int stored = BinaryPrimitives.ReadUInt16LittleEndian(header);
        return stored % GuidSize == HeaderSize && stored < maxLength ? stored : HeaderSize;
    }

    /// <summary>IDs of downloaded announcements that are not in the collection yet.</summary>
    /// <param name="guids">The IDs in the order of the feed.</param>
    sealed class NewGuidsSet(List<Guid> guids, StreamGuidCollection collection) : INewGuidsSet
    {
        readonly HashSet<Guid> members = [.. guids];
        bool saved;

        public int Count => guids.Count;

        public bool Contains(Guid guid) => members.Contains(guid);

        public void Save()
        {
            if (!saved) collection.Write(guids);
            saved = true;
        }

        public IEnumerator<Guid> GetEnumerator() => guids.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
