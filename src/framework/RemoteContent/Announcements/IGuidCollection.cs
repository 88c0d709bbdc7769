namespace Quillmark.Announcements;

/// <summary>Persistent collection of the IDs of all announcements that have been downloaded on this device.</summary>
public interface IGuidCollection
{
    /// <summary>Returns the given IDs that are not in the collection yet.</summary>
    INewGuidsSet GetNewGuidsSet(IEnumerable<Guid> guids);
}
