namespace Toybox;

/// <summary>Picture printed on a part of a rigged model.</summary>
/// <param name="Joint">Joint of the part that carries the picture.</param>
/// <param name="Skin">Mesh of the part's surface that the picture is drawn on.</param>
/// <param name="Cell">Index of the picture in the sheet, counted row by row.</param>
public sealed record Decal(Joint Joint, Model Skin, SpriteSheet Sheet, int Cell);
