namespace Quillmark.Announcements;

/// <summary>News for parents.</summary>
public interface IAnnouncement
{
    /// <summary>The activity that it is about; empty if it opens nothing.</summary>
    string RelatedContentId { get; }
}
