using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Another app of the publisher, which a campaign promotes.</summary>
public sealed record Product(
    string Name, string BundleId, RemoteIcon Icon = default, RemoteIcon SmallIcon = default, bool InPreorder = false, string Url = "",
    int Priority = -1) : IProduct;
