namespace Toybox.ToyBook;

/// <summary>Table row on the page of shared components.</summary>
/// <param name="Scene">Link to a scene that uses the component, or empty.</param>
sealed record PageEntry(string Section, string Name, string Purpose, string Usage, string Scene);
