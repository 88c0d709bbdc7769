using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Another app of ours.</summary>
public interface IProduct : IRemoteIconSet
{
    string Name { get; }

    /// <summary>By which the store knows it.</summary>
    string BundleId { get; }

    bool InPreorder { get; }

    /// <summary>Its page in the store, as the server says: open it only as a page of the web.</summary>
    string Url { get; }

    /// <summary>The lowest come first.</summary>
    int Priority { get; }
}
