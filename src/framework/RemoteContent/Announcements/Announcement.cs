using System.Diagnostics.CodeAnalysis;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>Announcement for parents, with headlines and images. Announcements with the same ID are equal.</summary>
/// <param name="Headlines">Headlines by lower-case language code.</param>
public sealed record Announcement(Guid Id, IReadOnlyDictionary<string, IHeadline> Headlines, IRemoteIconSet PrimaryImageSet,
    IRemoteIconSet SideImageSet, string RelatedContentId, float Priority) : IAnnouncement
{
    public bool TryGetHeadline(string languageCode, [NotNullWhen(true)] out IHeadline? headline) =>
        Headlines.TryGetValue(languageCode.ToLowerInvariant(), out headline);

    public bool Equals(Announcement? other) => Id == other?.Id;

    public override int GetHashCode() => Id.GetHashCode();
}
