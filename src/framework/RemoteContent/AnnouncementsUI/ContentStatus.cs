namespace Quillmark.AnnouncementsUI;

/// <summary>Whether the related content of an announcement can be opened.</summary>
public enum ContentStatus
{
    Available = 0,
    Unavailable = 2,
}
