namespace Toybox.ToyBook;

/// <summary>Row of a table on the page.</summary>
/// <param name="Scene">Link to a scene that uses the component, or empty.</param>
sealed record PageEntry(string Section, string Name, string Purpose, string Usage, string Scene);
