using System.Diagnostics.CodeAnalysis;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>Announcement for parents.</summary>
public interface IAnnouncement
{
    Guid Id { get; }

    /// <summary>Image of the announcement for the list of all announcements.</summary>
    IRemoteIconSet PrimaryImageSet { get; }

    /// <summary>Image of the announcement for the side panel on the landing page.</summary>
    IRemoteIconSet SideImageSet { get; }

    /// <summary>ID of the activity that the announcement opens. Empty for none.</summary>
    string RelatedContentId { get; }

    /// <summary>Priority of the announcement. Higher values come first, and are shown more often.</summary>
    float Priority { get; }

    bool TryGetHeadline(string languageCode, [NotNullWhen(true)] out IHeadline? headline);
}
