namespace Toybox;

/// <summary>Image printed on a part of a rigged model.</summary>
/// <param name="Joint">Joint of the printed part.</param>
/// <param name="Skin">Mesh of the printed surface.</param>
/// <param name="Cell">Index of the image in the sprite sheet, row by row.</param>
public sealed record Decal(Joint Joint, Model Skin, SpriteSheet Sheet, int Cell);
