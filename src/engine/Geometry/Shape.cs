namespace Toybox;

/// <summary>Solid shape as a signed distance function: returns the distance from a point to the surface, negative inside.</summary>
public delegate float Shape(Vector3 point);
