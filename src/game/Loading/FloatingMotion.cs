namespace Toybox.Game;

/// <summary>Makes an object bob up and down slightly, as if it were floating.</summary>
sealed class FloatingMotion : Component
{
    /// <summary>Maximum distance of the object from its resting position, in units.</summary>
    public float Amplitude { get; set; }

    /// <summary>
    /// Phase of the up-and-down movement, in radians. Use different values for neighbouring objects, so that they do not move in step.
    /// </summary>
    public float Phase { get; set; }

    Vector3 restPosition;

    protected override void OnStarted() => restPosition = Transform.LocalPosition;

    protected override void OnUpdate() =>
        Transform.LocalPosition = restPosition + new Vector3(0, Amplitude * MathF.Sin((float)(Time.Now % 1000) * .9f + Phase), 0);
}
