namespace Toybox;

/// <summary>All that one part of the app needs, under a label. Without files it lies beside the program and has nothing to fetch.</summary>
/// <param name="Source">The address of the folder on a web server that holds the files.</param>
public sealed record Bundle(string Label, string Source = "", params IReadOnlyList<BundleFile> Files);
