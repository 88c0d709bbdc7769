namespace Quillmark.Announcements;

/// <summary>Stored IDs of all announcements that have been downloaded on this device.</summary>
public interface IGuidCollection
{
    /// <summary>Filters a list of IDs. Returns the IDs that are not in the collection yet.</summary>
    INewGuidsSet GetNewGuidsSet(IEnumerable<Guid> guids);
}
