namespace Toybox.Guide.Tests;

/// <summary>Type that is declared in the source code, in one or several files.</summary>
sealed class SourceType
{
    /// <summary>All names in the files that declare the type.</summary>
    public HashSet<string> Names { get; } = [];

    /// <summary>Names of its base class, its interfaces and their type arguments.</summary>
    public HashSet<string> Bases { get; } = [];
}
