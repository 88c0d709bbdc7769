namespace Quillmark.RemoteServicesToolkit;

/// <summary>Icon on a server, in two sizes.</summary>
public interface IRemoteIconSet
{
    RemoteIcon Icon { get; }

    RemoteIcon SmallIcon { get; }
}
