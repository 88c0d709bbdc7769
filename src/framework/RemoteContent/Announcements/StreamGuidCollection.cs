using System.Collections;

namespace Quillmark.Announcements;

/// <summary>File with the IDs of all known announcements. When the file is full, the oldest IDs are overwritten.</summary>
/// <param name="streamGetter">Opens the file for reading and writing.</param>
/// <param name="maxGuids">Maximum number of IDs in the file.</param>
public sealed class StreamGuidCollection(Func<Stream> streamGetter, ushort maxGuids) : IGuidCollection
{
    public INewGuidsSet GetNewGuidsSet(IEnumerable<Guid> guids)
    {
        using var file = streamGetter();
        var knownGuids = new GuidRingBuffer(file, maxGuids).Read();
        return new NewGuidsSet([.. guids.Except(knownGuids)], this);
    }

    void Add(IEnumerable<Guid> guids)
    {
        using var file = streamGetter();
        new GuidRingBuffer(file, maxGuids).Write(guids);
    }

    /// <summary>Set of downloaded announcement IDs that are not in the collection yet.</summary>
    /// <param name="guids">The IDs in the order of the feed.</param>
    sealed class NewGuidsSet(List<Guid> guids, StreamGuidCollection collection) : INewGuidsSet
    {
        readonly HashSet<Guid> members = [.. guids];
        bool isSaved;

        public int Count => guids.Count;

        public bool Contains(Guid guid) => members.Contains(guid);

        public void Save()
        {
            if (isSaved) return;
            collection.Add(guids);
            isSaved = true;
        }

        public IEnumerator<Guid> GetEnumerator() => guids.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
