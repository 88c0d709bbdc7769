namespace Toybox;

/// <summary>
/// Printed face of a model: the surface on which it is printed, and two sprite sheets with the same expressions, one with open and one with
/// closed eyes.
/// </summary>
public sealed record PrintedFace(Model Skin, SpriteSheet EyesOpen, SpriteSheet EyesShut) : ISharedOnCopy;
