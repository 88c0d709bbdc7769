namespace Toybox;

/// <summary>
/// Printed face of a toy: the surface that it is printed on, and two sprite sheets with the same expressions, one with open and one with
/// shut eyes.
/// </summary>
public sealed record PrintedFace(Model Skin, SpriteSheet Open, SpriteSheet Shut) : IShared;
