namespace Toybox;

/// <summary>A printed face: the skin that it lies on, and the same faces with open and with shut eyes.</summary>
public sealed record Mask(Model Skin, Sheet Open, Sheet Shut) : IShared;
