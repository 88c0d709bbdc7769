namespace Mobbi.UnderTheSea;

/// <summary>Component for a trigger area around an object that attracts the attention of the crew and the camera.</summary>
public sealed class PointOfInterest : Component;
