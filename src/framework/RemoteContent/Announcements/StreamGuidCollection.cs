using System.Buffers.Binary;
using System.Collections;

namespace Quillmark.Announcements;

/// <summary>Ids in a file that is written as a ring: two bytes say where the next one goes, and sixteen bytes an id follow.</summary>
/// <param name="streamGetter">Opens the file for reading and writing.</param>
public sealed class StreamGuidCollection(Func<Stream> streamGetter, ushort maxGuids) : IGuidCollection
{
    const int HeaderSize = 2;
    const int Slot = 16;

    readonly long maxLength = Slot * maxGuids;

    public INewGuidsSet GetNewGuidsSet(IEnumerable<Guid> guids)
    {
        var seen = new HashSet<Guid>();
        using var file = streamGetter();
        Span<byte> slot = stackalloc byte[Slot];
        for (file.Position = HeaderSize; file.ReadAtLeast(slot, Slot, throwOnEndOfStream: false) == Slot;) seen.Add(new(slot));
        return new NewGuidsSet([.. guids.Except(seen)], this);
    }

    void Write(IEnumerable<Guid> guids)
    {
        using var file = streamGetter();
        long position = NextSlot(file);
        foreach (var guid in guids.TakeLast(maxGuids))
        {
            file.Position = position;
            file.Write(guid.ToByteArray());
            position = position + Slot >= maxLength ? HeaderSize : position + Slot;
        }
        Span<byte> header = stackalloc byte[HeaderSize];
        BinaryPrimitives.WriteUInt16LittleEndian(header, (ushort)position);
        file.Position = 0;
        file.Write(header);
    }

    // Always the start of a slot, whatever has happened to the file.
    long NextSlot(Stream file)
    {
        if (file.Length < maxLength) return HeaderSize + Math.Max(file.Length - HeaderSize, 0) / Slot * Slot;
        Span<byte> header = stackalloc byte[HeaderSize];
        file.ReadExactly(header);
        int stored = BinaryPrimitives.ReadUInt16LittleEndian(header);
        return stored % Slot == HeaderSize && stored < maxLength ? stored : HeaderSize;
    }

    /// <param name="guids">In the order of the feed.</param>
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
