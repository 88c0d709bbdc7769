namespace Quillmark.AnnouncementsUI;

/// <summary>Availability of the content that an announcement links to.</summary>
public enum ContentStatus
{
    Available = 0,
    Unavailable = 2,
}
