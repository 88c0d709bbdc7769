using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Another app of the publisher, promoted by a cross-promotion campaign.</summary>
public interface IProduct : IRemoteIconSet
{
    string Name { get; }

    /// <summary>Bundle ID of the promoted app in the store.</summary>
    string BundleId { get; }

    bool InPreorder { get; }

    /// <summary>URL of the app's store page. Comes from the server, so it must only be opened as a web page.</summary>
    string Url { get; }

    /// <summary>Sort order of the app in the campaign. Lower values come first.</summary>
    int Priority { get; }
}
