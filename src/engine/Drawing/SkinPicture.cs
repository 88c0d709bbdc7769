namespace Toybox;

/// <summary>A picture on a part: one cell of a sheet, counted row by row, on a skin peeled from that part.</summary>
public sealed record SkinPicture(Joint On, Model Skin, Sheet Sheet, int Cell);
