namespace Toybox;

/// <summary>Image that is printed on a part of a rigged model.</summary>
/// <param name="Joint">Joint of the part on which the image is printed.</param>
/// <param name="Skin">Mesh of the surface on which the image is drawn.</param>
/// <param name="Cell">Index of the image in the sheet, row by row.</param>
public sealed record Decal(Joint Joint, Model Skin, SpriteSheet Sheet, int Cell);
