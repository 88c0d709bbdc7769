namespace Quillmark.RemoteServicesToolkit;

/// <summary>A document as a server has sent it.</summary>
/// <param name="ETag">The server's mark for this very content, if it has one.</param>
/// <param name="Content">Missing if only the head was asked for.</param>
public sealed record RemoteContent(string? ETag, string? Content);
