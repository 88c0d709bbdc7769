namespace Toybox;

/// <summary>
/// Solid shape, defined by a signed distance function (SDF): returns the distance from a point to the surface, which is negative inside the
/// shape.
/// </summary>
public delegate float Shape(Vector3 point);
