namespace Toybox.ToyBook;

/// <summary>Table row on the page of shared components.</summary>
/// <param name="File">Path of the source file that contains the component.</param>
/// <param name="Scene">Link to a scene that uses the component, or empty.</param>
sealed record PageEntry(string Section, string Name, string File, string Purpose, string Usage, string Scene);
