namespace Quillmark.AnnouncementsUI;

/// <summary>Whether the content that an announcement links to can be opened.</summary>
public enum ContentStatus
{
    Available = 0,
    Unavailable = 2,
}
