namespace Quillmark.AnnouncementsUI;

/// <summary>Whether an announcement can open what it is about.</summary>
public enum ContentStatus
{
    Available = 0,
    Unavailable = 2,
}
