namespace Toybox;

/// <summary>Files that are required by one part of the app. A bundle without files needs no download.</summary>
/// <param name="Source">The URL of the server folder that contains the files.</param>
public sealed record Bundle(string Label, string Source = "", params IReadOnlyList<BundleFile> Files);
