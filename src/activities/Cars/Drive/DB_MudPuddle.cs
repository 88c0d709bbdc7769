namespace Mobbi.Cars;

/// <summary>Puddle on the road, with a new shape each time it appears. Mud splashes when the car drives through it.</summary>
public sealed class DB_MudPuddle : Component, ITriggerEnter
{
    /// <summary>Minimum time between two mud splashes by the same car, in seconds.</summary>
    const float SplashCooldown = 2;

    public DB_MudSplatter mudSplatter = null!;
    public SpriteRenderer mudPuddleSprite = null!;
    public Texture[] mudSprites = [];

    C_PanVan? previousCarHit;

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        var car = other.Object.GetInParents<C_PanVan>();
        // The car's collider stays in place while the car drives into view.
        if (car is not { IsDriving: true, IsInPlace: true } || car == previousCarHit) return;
        previousCarHit = car;
        mudSplatter.SpawnMudSplatter(Transform.Position);
        After(SplashCooldown, () => previousCarHit = null);
    }

    protected override void OnEnabled()
    {
        previousCarHit = null;
        mudPuddleSprite.Texture = mudSprites.RandomElement();
    }
}
