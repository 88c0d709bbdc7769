namespace Toybox.Activities.Tests;

/// <summary>Gestures with which an automated playthrough moves bricks.</summary>
public enum Hand { Taps, Drags, Both }
