namespace Toybox.Game;

/// <summary>Floating animation that bobs an object gently up and down.</summary>
sealed class FloatingMotion : Component
{
    /// <summary>Maximum distance from the resting position, in units.</summary>
    public float Amplitude { get; set; }

    /// <summary>Phase offset of the bobbing, in radians. Vary it between neighbouring objects to keep them out of step.</summary>
    public float Phase { get; set; }

    Vector3 restPosition;

    protected override void OnStarted() => restPosition = Transform.LocalPosition;

    protected override void OnUpdate() =>
        Transform.LocalPosition = restPosition + new Vector3(0, Amplitude * MathF.Sin((float)(Time.Now % 1000) * .9f + Phase), 0);
}
