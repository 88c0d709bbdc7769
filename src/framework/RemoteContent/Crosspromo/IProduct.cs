using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Another app of the publisher, which a campaign promotes.</summary>
public interface IProduct : IRemoteIconSet
{
    string Name { get; }

    /// <summary>ID of the app in the store.</summary>
    string BundleId { get; }

    bool InPreorder { get; }

    /// <summary>URL of the app's store page. It comes from the server, so it must only be opened as a web page.</summary>
    string Url { get; }

    /// <summary>Position of the app in the list. Lower values come first.</summary>
    int Priority { get; }
}
