namespace Toybox;

/// <summary>Asset bundle: data files for one part of the app, downloaded on demand. A bundle without files needs no download.</summary>
/// <param name="Source">URL of the server folder that contains the files.</param>
public sealed record Bundle(string Label, string Source = "", params IReadOnlyList<BundleFile> Files);
