namespace Toybox.Engine.Tests;

/// <summary>Kind of the physics body of a test object.</summary>
public enum BodyKind { None, Kinematic, Dynamic }
