namespace Toybox.Toys.Household;

/// <summary>Rotating light pattern that is projected onto a room while switched on.</summary>
/// <example section="Lamps and music" seen="RaceOn/Podium">Add it beside a `Projector`, then call `SetOn(true)`</example>
public class CubeMapLight : Component
{
    /// <summary>Rotation speed of the light pattern, in degrees per second.</summary>
    public float rotationSpeed = 25;

    public float brightness = 1;
    public Projector projector = null!;

    public bool IsOn { get; private set; }

    public virtual void SetOn(bool value)
    {
        IsOn = value;
        projector.IsEnabled = value;
        projector.Intensity = brightness;
        projector.TurnSpeed = rotationSpeed;
    }

    protected override void OnCreated() => projector.IsEnabled = IsOn;
}
