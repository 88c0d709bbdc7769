namespace Toybox;

/// <summary>A solid, told by the distance from any point to its skin: below zero inside.</summary>
public delegate float Shape(Vector3 point);
