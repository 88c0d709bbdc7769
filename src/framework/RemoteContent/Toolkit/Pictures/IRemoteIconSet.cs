namespace Quillmark.RemoteServicesToolkit;

/// <summary>Icon in two sizes.</summary>
public interface IRemoteIconSet
{
    RemoteIcon Icon { get; }

    RemoteIcon SmallIcon { get; }
}
