namespace Toybox.Engine.Tests;

/// <summary>Type of physics body that a test object has.</summary>
public enum BodyKind { None, Kinematic, Dynamic }
