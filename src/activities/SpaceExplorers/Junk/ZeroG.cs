namespace Mobbi.SpaceExplorers;

/// <summary>Rocks slowly from one side to the other, as things do that nothing holds.</summary>
public sealed class ZeroG : Component
{
    public Vector3 from = new(-10, 10, -10);
    public Vector3 to = new(10, -10, 10);

    /// <summary>Half of the times that it goes to and fro in a second.</summary>
    public float speed = .3f;

    protected override void OnUpdate() =>
        Transform.LocalAngles = Vector3.Lerp(from, to, (MathF.Sin((float)Time.Now * speed * MathF.PI) + 1) / 2);
}
