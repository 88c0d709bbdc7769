namespace Quillmark.Announcements;

public interface INewGuidsSet : IReadOnlyCollection<Guid>
{
    bool Contains(Guid guid);

    /// <summary>From now on they are not new. A second call does nothing.</summary>
    void Save();
}
