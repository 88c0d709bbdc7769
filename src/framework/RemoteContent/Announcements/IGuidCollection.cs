namespace Quillmark.Announcements;

/// <summary>The ids of the announcements that this device has fetched.</summary>
public interface IGuidCollection
{
    /// <summary>Those of them that are not among them yet.</summary>
    INewGuidsSet GetNewGuidsSet(IEnumerable<Guid> guids);
}
