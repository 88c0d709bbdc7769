using System.Diagnostics.CodeAnalysis;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <param name="Headlines">By language code, in small letters.</param>
public sealed record Announcement(Guid Id, IReadOnlyDictionary<string, IHeadline> Headlines, IRemoteIconSet PrimaryImageSet,
    IRemoteIconSet SideImageSet, string RelatedContentId, float Priority) : IAnnouncement
{
    public bool TryGetHeadline(string languageCode, [NotNullWhen(true)] out IHeadline? headline) =>
        Headlines.TryGetValue(languageCode.ToLowerInvariant(), out headline);

    public bool Equals(Announcement? other) => Id == other?.Id;

    public override int GetHashCode() => Id.GetHashCode();
}
