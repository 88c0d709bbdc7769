namespace Toybox;

/// <summary>
/// Printed face of a model: its surface, and two sprite sheets with the same expressions, with open and with closed eyes.
/// </summary>
public sealed record PrintedFace(Model Skin, SpriteSheet EyesOpen, SpriteSheet EyesShut) : ISharedOnCopy;
