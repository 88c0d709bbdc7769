using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>The pictures of announcements come in one size only.</summary>
public sealed record RemoteIconSet(RemoteIcon Icon) : IRemoteIconSet
{
    public RemoteIcon SmallIcon => Icon;
}
