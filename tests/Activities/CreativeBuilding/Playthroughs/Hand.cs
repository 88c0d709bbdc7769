namespace Toybox.Activities.Tests;

/// <summary>Gestures with which a round moves bricks.</summary>
public enum Hand { Taps, Drags, Both }
