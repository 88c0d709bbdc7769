namespace Mobbi.UnderTheSea;

/// <summary>Trigger area around an object that attracts the attention of the crew and the camera.</summary>
public sealed class PointOfInterest : Component;
