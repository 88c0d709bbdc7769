namespace Quillmark.Announcements;

/// <summary>Set of announcement IDs that are not in an <see cref="IGuidCollection"/> yet.</summary>
public interface INewGuidsSet : IReadOnlyCollection<Guid>
{
    bool Contains(Guid guid);

    /// <summary>
    /// Adds the IDs to the <see cref="IGuidCollection"/>, so that their announcements no longer count as new. Further calls have no effect.
    /// </summary>
    void Save();
}
