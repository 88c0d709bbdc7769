namespace Toybox;

/// <summary>
/// Throws spots or stars on everything around it, which turn as it turns: a disco ball, a night light. One shines at a time.
/// </summary>
public sealed class Projector : Component
{
    static readonly List<Projector> all = [];

    internal static IReadOnlyList<Projector> All => all;

    /// <summary>Round spots if not.</summary>
    public bool ProjectsStars { get; set; }

    /// <summary>Half of the spots have this colour, half the other.</summary>
    public Colour FirstColour { get; set; } = new(0xFFE9A0);

    public Colour SecondColour { get; set; } = new(0xA8DCFF);

    /// <summary>0 is off.</summary>
    public float Intensity { get; set; } = 1;

    /// <summary>Spots across a quarter turn: more are smaller.</summary>
    public int Spots { get; set; } = 6;

    /// <summary>Degrees a second about its own y axis while it shines; 0 leaves the turning to somebody else.</summary>
    public float TurnSpeed { get; set; } = 12;

    /// <summary>In the units of toys, as moods count.</summary>
    public float Range { get; set; } = 32;

    internal Vector3 Thrown => new(Intensity, ProjectsStars ? 1 : 0, Spots);

    /// <summary>To its own space, measured in reaches.</summary>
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
