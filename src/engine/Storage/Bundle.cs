namespace Toybox;

/// <summary>The files that one part of the app needs. A bundle without files is installed with the program and needs no download.</summary>
/// <param name="Source">The URL of the folder on a web server that contains the files.</param>
public sealed record Bundle(string Label, string Source = "", params IReadOnlyList<BundleFile> Files);
