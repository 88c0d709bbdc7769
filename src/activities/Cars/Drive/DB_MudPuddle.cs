namespace Mobbi.Cars;

/// <summary>A puddle on the road, of another shape each time. Whoever drives into it is splashed once.</summary>
public sealed class DB_MudPuddle : Component, ITriggerEnter
{
    /// <summary>Seconds until the same car can splash again.</summary>
    const float Rest = 2;

    public DB_MudSplatter mudSplatter = null!;
    public SpriteRenderer mudPuddleSprite = null!;
    public Texture[] mudSprites = [];

    C_PanVan? previousCarHit;

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Object.GetAbove<C_PanVan>() is not { IsDriving: true } van || van == previousCarHit) return;
        previousCarHit = van;
        mudSplatter.SpawnMudSplatter(Transform.Position);
        After(Rest, () => previousCarHit = null);
    }

    protected override void OnEnabled()
    {
        previousCarHit = null;
        mudPuddleSprite.Texture = mudSprites.RandomElement();
    }
}
