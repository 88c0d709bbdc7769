namespace Quillmark.RemoteServicesToolkit;

/// <summary>Downloadable icon in two sizes.</summary>
public interface IRemoteIconSet
{
    RemoteIcon Icon { get; }

    RemoteIcon SmallIcon { get; }
}
