using System.Diagnostics.CodeAnalysis;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>Announcement for parents. Two announcements are equal if they have the same ID.</summary>
/// <param name="Headlines">Headlines by language code in lower case.</param>
public sealed record Announcement(Guid Id, IReadOnlyDictionary<string, IHeadline> Headlines, IRemoteIconSet PrimaryImageSet,
    IRemoteIconSet SideImageSet, string RelatedContentId, float Priority) : IAnnouncement
{
    public bool TryGetHeadline(string languageCode, [NotNullWhen(true)] out IHeadline? headline) =>
        Headlines.TryGetValue(languageCode.ToLowerInvariant(), out headline);

    public bool Equals(Announcement? other) => Id == other?.Id;

    public override int GetHashCode() => Id.GetHashCode();
}
