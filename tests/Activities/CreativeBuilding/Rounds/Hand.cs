namespace Toybox.Activities.Tests;

/// <summary>The gestures with which a round moves bricks.</summary>
public enum Hand { Taps, Drags, Both }
