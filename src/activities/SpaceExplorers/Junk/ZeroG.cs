namespace Mobbi.SpaceExplorers;

/// <summary>Slowly rotates an object back and forth, as if it were floating in zero gravity.</summary>
public sealed class ZeroG : Component
{
    /// <summary>Local Euler angles at one end of the oscillation, in degrees.</summary>
    public Vector3 from = new(-10, 10, -10);

    /// <summary>Local Euler angles at the other end of the oscillation, in degrees.</summary>
    public Vector3 to = new(10, -10, 10);

    /// <summary>Oscillation speed, in half-cycles per second.</summary>
    public float speed = .3f;

    protected override void OnUpdate()
    {
        float progress = (MathF.Sin((float)Time.Now * speed * MathF.PI) + 1) / 2;
        Transform.LocalEulerAngles = Vector3.Lerp(from, to, progress);
    }
}
