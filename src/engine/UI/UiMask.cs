namespace Toybox;

/// <summary>Shows what hangs below it only within its own rectangle, and lets it be touched only there.</summary>
public sealed class UiMask : Component
{
    internal override bool Ticks => false;

    /// <summary>How round the corners are; half the size makes a circle.</summary>
    public float Radius { get; set; }

    /// <summary>How far from its sides, and from top and bottom, things begin to fade.</summary>
    public Vector2 Softness { get; set; }
}
