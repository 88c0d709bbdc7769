namespace Toybox;

/// <summary>A printed face: the skin that it lies on, and the same faces with open and with shut eyes.</summary>
public sealed record PrintedFace(Model Skin, SpriteSheet Open, SpriteSheet Shut) : IShared;
