using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>Icon set for the image of an announcement, which has only one size.</summary>
public sealed record RemoteIconSet(RemoteIcon Icon) : IRemoteIconSet
{
    public RemoteIcon SmallIcon => Icon;
}
