namespace Toybox.Engine.Tests;

/// <summary>Type of a test object's physics body.</summary>
public enum BodyKind { None, Kinematic, Dynamic }
