namespace Mobbi.CreativeBuilding.Tests;

/// <summary>Gestures that an automated playthrough uses to move bricks.</summary>
public enum Hand { Taps, Drags, Both }
