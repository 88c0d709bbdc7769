namespace Toybox;

/// <summary>A picture on a part: one cell of a sheet, counted row by row, on a skin peeled from that part.</summary>
public sealed record Decal(Joint Joint, Model Skin, SpriteSheet Sheet, int Cell);
