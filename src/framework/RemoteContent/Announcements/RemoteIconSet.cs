using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>Image of an announcement, as an icon set that uses the same image for both sizes.</summary>
public sealed record RemoteIconSet(RemoteIcon Icon) : IRemoteIconSet
{
    public RemoteIcon SmallIcon => Icon;
}
