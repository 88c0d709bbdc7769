using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>One of our other apps.</summary>
public sealed record Product(
    string Name, string BundleId, RemoteIcon Icon = default, RemoteIcon SmallIcon = default, bool InPreorder = false, string Url = "",
    int Priority = -1) : IProduct;
