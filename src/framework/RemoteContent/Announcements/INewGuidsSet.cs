namespace Quillmark.Announcements;

/// <summary>IDs of announcements that are not in an <see cref="IGuidCollection"/> yet.</summary>
public interface INewGuidsSet : IReadOnlyCollection<Guid>
{
    bool Contains(Guid guid);

    /// <summary>
    /// Saves the IDs in the <see cref="IGuidCollection"/>, so that the announcements are no longer new. Further calls have no effect.
    /// </summary>
    void Save();
}
