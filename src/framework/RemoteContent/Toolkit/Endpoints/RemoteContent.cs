namespace Quillmark.RemoteServicesToolkit;

/// <summary>Document from a server, with its entity tag.</summary>
/// <param name="ETag">Entity tag (ETag) that identifies this version of the document, or null.</param>
/// <param name="Content">Text of the document. Null after a HEAD request.</param>
public sealed record RemoteContent(string? ETag, string? Content);
