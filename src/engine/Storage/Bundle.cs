namespace Toybox;

/// <summary>
/// Asset bundle: the data files that one part of the app needs, which are downloaded on demand. A bundle without files needs no download.
/// </summary>
/// <param name="Source">The URL of the server folder that contains the files.</param>
public sealed record Bundle(string Label, string Source = "", params IReadOnlyList<BundleFile> Files);
