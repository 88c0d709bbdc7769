namespace Mobbi.UnderTheSea;

/// <summary>A trigger around something that the crew and the camera notice.</summary>
public sealed class PointOfInterest : Component;
