namespace Toybox;

/// <summary>
/// Light projector, such as a disco ball or a night light, which casts spots or stars onto everything around it. The pattern rotates with
/// the object. Only one projector at a time lights a scene.
/// </summary>
public sealed class Projector : Component
{
    static readonly List<Projector> all = [];

    /// <summary>Whether the pattern consists of stars instead of round spots.</summary>
    public bool ProjectsStars { get; set; }

    /// <summary>Colour of one half of the light spots. The other half has the <see cref="SecondColour"/>.</summary>
    public Colour FirstColour { get; set; } = new(0xFFE9A0);

    public Colour SecondColour { get; set; } = new(0xA8DCFF);

    /// <summary>Light intensity. 0 turns the projector off.</summary>
    public float Intensity { get; set; } = 1;

    /// <summary>Density of the pattern: number of light spots in a row across 90 degrees. The more spots, the smaller they are.</summary>
    public int SpotCount { get; set; } = 6;

    /// <summary>
    /// Rotation speed about the object's y axis while the projector is on, in degrees per second. Use 0 if other code rotates the object.
    /// </summary>
    public float TurnSpeed { get; set; } = 12;

    /// <summary>Range of the light, in units at a <see cref="Scene.ToyScale"/> of 1.</summary>
    public float Range { get; set; } = 32;

    /// <summary>
    /// Shader parameters: intensity (X), 1 for stars or 0 for round spots (Y), and number of spots in a row across 90 degrees (Z).
    /// </summary>
    internal Vector3 PatternParameters => new(Intensity, ProjectsStars ? 1 : 0, SpotCount);

    /// <summary>Matrix from world space to the projector's local space, scaled so that <see cref="Range"/> becomes 1.</summary>
    internal Matrix4x4 FromWorld => Matrix4x4.CreateTranslation(-Transform.Position)
        * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Transform.Rotation))
        * Matrix4x4.CreateScale(1 / (Range * Object.Scene.ToyScale));

    /// <summary>
    /// Returns the projector that lights the given bounds, or null. If several do, returns the most recently enabled one.
    /// </summary>
    internal static Projector? FindFor(Camera camera, Bounds bounds)
    {
        for (int i = all.Count - 1; i >= 0; i--)
        {
            var projector = all[i];
            bool isInRange = bounds.DistanceTo(projector.Transform.Position) < projector.Range;
            if (projector.Intensity > 0 && isInRange && camera.SharesWorldWith(projector.Object)) return projector;
        }
        return null;
    }

    protected override void OnUpdate()
    {
        if (Intensity > 0 && TurnSpeed != 0)
            Transform.LocalRotation = Quaternion.Normalize(Transform.LocalRotation * Angle.Euler(0, TurnSpeed * Time.Delta, 0));
    }

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);
}
