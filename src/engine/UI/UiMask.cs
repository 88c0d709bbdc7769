namespace Toybox;

/// <summary>Shows what hangs below it only within its own rectangle or shape, and lets it be touched only there.</summary>
public sealed class UiMask : Component
{
    internal override bool ReceivesUpdates => false;

    /// <summary>How round the corners are; half the size makes a circle.</summary>
    public float Radius { get; set; }

    /// <summary>How far from its sides, and from top and bottom, things begin to fade.</summary>
    public Vector2 Softness { get; set; }

    /// <summary>Stretched over the rectangle: things show as far as it is opaque. It may be painted on while it is in use.</summary>
    public Texture? Shape { get; set; }

    /// <summary>
    /// Shows things everywhere but there: a bite, a spy hole. Four masks with a shape or inverted can hang in each other.
    /// </summary>
    public bool IsInverted { get; set; }

    internal bool IsPlain => Shape is null && !IsInverted;

    /// <summary>Whether a finger gets through at a point of its rectangle.</summary>
    internal bool IsOpenAt(UiArea area, Vector2 point) =>
        IsInverted != (area.Contains(point) && IsOpaqueAt((point - area.Min) / area.Size));

    bool IsOpaqueAt(Vector2 fraction) =>
        Shape is not { } shape || shape.Read(Math.Clamp((int)(fraction.X * shape.Width), 0, shape.Width - 1),
        Math.Clamp((int)((1 - fraction.Y) * shape.Height), 0, shape.Height - 1)).Alpha >= .5f;
}
