using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>Icon set for an announcement, which uses the same image for both sizes.</summary>
public sealed record RemoteIconSet(RemoteIcon Icon) : IRemoteIconSet
{
    public RemoteIcon SmallIcon => Icon;
}
