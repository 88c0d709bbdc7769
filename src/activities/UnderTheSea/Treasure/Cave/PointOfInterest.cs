namespace Mobbi.UnderTheSea;

/// <summary>Trigger area that draws the attention of the submarine's crew and camera to the object inside.</summary>
public sealed class PointOfInterest : Component;
