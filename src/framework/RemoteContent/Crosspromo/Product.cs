using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Another app of the publisher, promoted by a cross-promotion campaign.</summary>
public sealed record Product(
    string Name, string BundleId, RemoteIcon Icon = default, RemoteIcon SmallIcon = default, bool InPreorder = false, string Url = "",
    int Priority = -1) : IProduct;
