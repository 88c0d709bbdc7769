namespace Quillmark.Announcements;

/// <summary>Persistent collection of the IDs of all announcements downloaded on this device.</summary>
public interface IGuidCollection
{
    /// <summary>Returns the given announcement IDs that are not in the collection yet.</summary>
    INewGuidsSet GetNewGuidsSet(IEnumerable<Guid> guids);
}
