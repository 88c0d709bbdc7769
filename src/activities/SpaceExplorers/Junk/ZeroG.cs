namespace Mobbi.SpaceExplorers;

/// <summary>Component that slowly rotates an object back and forth, as if it floated in zero gravity.</summary>
public sealed class ZeroG : Component
{
    /// <summary>Local Euler angles of the object at the start of the oscillation, in degrees.</summary>
    public Vector3 from = new(-10, 10, -10);

    /// <summary>Local Euler angles of the object at the end of the oscillation, in degrees.</summary>
    public Vector3 to = new(10, -10, 10);

    /// <summary>Speed of the oscillation, in half oscillations per second.</summary>
    public float speed = .3f;

    protected override void OnUpdate()
    {
        float progress = (MathF.Sin((float)Time.Now * speed * MathF.PI) + 1) / 2;
        Transform.LocalEulerAngles = Vector3.Lerp(from, to, progress);
    }
}
