namespace Quillmark.RemoteServicesToolkit;

/// <summary>Document from a server.</summary>
/// <param name="ETag">Entity tag of the content, or null.</param>
/// <param name="Content">Null after a HEAD request.</param>
public sealed record RemoteContent(string? ETag, string? Content);
