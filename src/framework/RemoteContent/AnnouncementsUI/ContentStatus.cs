namespace Quillmark.AnnouncementsUI;

/// <summary>Whether the activity that an announcement opens is available.</summary>
public enum ContentStatus
{
    Available = 0,
    Unavailable = 2,
}
