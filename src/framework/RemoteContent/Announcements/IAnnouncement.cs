using System.Diagnostics.CodeAnalysis;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>Announcement for parents, with a translated headline and images.</summary>
public interface IAnnouncement
{
    Guid Id { get; }

    /// <summary>Image for the announcement in the list of all announcements.</summary>
    IRemoteIconSet PrimaryImageSet { get; }

    /// <summary>Image for the announcement in the side panel of the landing page.</summary>
    IRemoteIconSet SideImageSet { get; }

    /// <summary>ID of the activity (mini-game) that the announcement opens. Empty for none.</summary>
    string RelatedContentId { get; }

    /// <summary>Priority of the announcement. Those with higher values come first, and are shown more often.</summary>
    float Priority { get; }

    bool TryGetHeadline(string languageCode, [NotNullWhen(true)] out IHeadline? headline);
}
