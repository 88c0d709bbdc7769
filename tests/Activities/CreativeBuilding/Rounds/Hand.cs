namespace Toybox.Activities.Tests;

/// <summary>How a player brings bricks to their spots.</summary>
public enum Hand { Taps, Drags, Both }
