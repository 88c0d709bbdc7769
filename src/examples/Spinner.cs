namespace Toybox.Examples;

/// <summary>Turns round and round.</summary>
public sealed class Spinner : Component
{
    /// <summary>Degrees a second.</summary>
    public float speed = 90;

    protected override void OnUpdate() => Transform.Turn(z: speed * Time.Delta);
}
