using System.Diagnostics.CodeAnalysis;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>News for parents.</summary>
public interface IAnnouncement
{
    Guid Id { get; }

    /// <summary>For the list of all announcements.</summary>
    IRemoteIconSet PrimaryImageSet { get; }

    /// <summary>For the panel on the title page.</summary>
    IRemoteIconSet SideImageSet { get; }

    /// <summary>The activity that it is about; empty if it opens nothing.</summary>
    string RelatedContentId { get; }

    /// <summary>The highest come first, and are drawn most often.</summary>
    float Priority { get; }

    bool TryGetHeadline(string languageCode, [NotNullWhen(true)] out IHeadline? headline);
}
