namespace Quillmark.Announcements;

/// <summary>IDs that are not in an <see cref="IGuidCollection"/> yet.</summary>
public interface INewGuidsSet : IReadOnlyCollection<Guid>
{
    bool Contains(Guid guid);

    /// <summary>Adds the IDs to the collection. Further calls have no effect.</summary>
    void Save();
}
