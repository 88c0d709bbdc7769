namespace Toybox;

/// <summary>Pictures in a grid, drawn from one SVG text into one texture.</summary>
public sealed record Sheet(string Svg, int Columns, int Rows) : IShared;
