namespace Mobbi.OnTheRoad;

/// <summary>Puddle that splashes when tapped, or when a vehicle drives through it.</summary>
public sealed class RoadPuddle : AbstractTappable, ITriggerEnter
{
    /// <summary>Cooldown after a splash, during which the same vehicle cannot cause another one, in seconds.</summary>
    const float HitCooldown = 2;

    public RoadSplatter splatter = null!;

    /// <summary>Shape variants of the puddle. A random one is visible.</summary>
    public SceneObject[] shapes = [];

    PhysicsBody? previousCarHit;

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Body is not { } car || car == previousCarHit) return;
        previousCarHit = car;
        After(HitCooldown, () => previousCarHit = null);
        splatter.SpawnSplatter(Transform.Position);
    }

    protected override void HandleTap() => splatter.SpawnSplatter(Transform.Position);

    protected override void OnEnabled()
    {
        previousCarHit = null;
        int shown = GameRandom.Range(0, shapes.Length);
        for (int i = 0; i < shapes.Length; i++) shapes[i].IsActive = i == shown;
    }
}
