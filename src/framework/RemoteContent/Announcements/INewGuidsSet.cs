namespace Quillmark.Announcements;

/// <summary>IDs of announcements that are not in an <see cref="IGuidCollection"/> yet.</summary>
public interface INewGuidsSet : IReadOnlyCollection<Guid>
{
    bool Contains(Guid guid);

    /// <summary>Adds the announcement IDs to the collection. Further calls have no effect.</summary>
    void Save();
}
