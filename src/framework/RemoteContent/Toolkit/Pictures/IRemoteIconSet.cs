namespace Quillmark.RemoteServicesToolkit;

/// <summary>One picture in two sizes.</summary>
public interface IRemoteIconSet
{
    RemoteIcon Icon { get; }

    RemoteIcon SmallIcon { get; }
}
