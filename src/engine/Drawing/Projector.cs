namespace Toybox;

/// <summary>
/// Throws spots or stars of light on everything around it, which turn with its object, such as a disco ball or a night light. Only one
/// projector lights a scene at a time.
/// </summary>
public sealed class Projector : Component
{
    static readonly List<Projector> all = [];

    internal static IReadOnlyList<Projector> All => all;

    /// <summary>Whether the spots are stars, and not round.</summary>
    public bool ProjectsStars { get; set; }

    /// <summary>Colour of half of the spots. The other half has <see cref="SecondColour"/>.</summary>
    public Colour FirstColour { get; set; } = new(0xFFE9A0);

    public Colour SecondColour { get; set; } = new(0xA8DCFF);

    /// <summary>Brightness; 0 is off.</summary>
    public float Intensity { get; set; } = 1;

    /// <summary>Number of spots across a quarter turn. The more spots, the smaller they are.</summary>
    public int Spots { get; set; } = 6;

    /// <summary>
    /// Rotation speed about the object's y axis while the light is on, in degrees per second. Set it to 0 if the object is rotated
    /// otherwise.
    /// </summary>
    public float TurnSpeed { get; set; } = 12;

    /// <summary>Distance that the light reaches, in units of full-size toys.</summary>
    public float Range { get; set; } = 32;

    /// <summary>Brightness, 1 for stars or 0 for round spots, and number of spots, as the shader reads them.</summary>
    internal Vector3 Thrown => new(Intensity, ProjectsStars ? 1 : 0, Spots);

    /// <summary>Matrix from world space to the projector's space, in which <see cref="Range"/> has length 1.</summary>
    internal Matrix4x4 FromWorld => Matrix4x4.CreateTranslation(-Transform.Position)
        * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Transform.Rotation))
        * Matrix4x4.CreateScale(1 / (Range * Object.Scene.ToySize));

    protected override void OnUpdate()
    {
        if (Intensity > 0 && TurnSpeed != 0)
            Transform.LocalRotation = Quaternion.Normalize(Transform.LocalRotation * Angle.Euler(0, TurnSpeed * Time.Delta, 0));
    }

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);
}
