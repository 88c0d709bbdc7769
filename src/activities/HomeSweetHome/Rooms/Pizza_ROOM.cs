namespace Mobbi.HomeSweetHome;

/// <summary>Pizza that jumps into the cook's hands when tapped. Replaced by a new one when eaten.</summary>
public sealed class Pizza_ROOM : RoomProp
{
    public RoomTottle dad = null!;
    public CameraIntrestPoint_ROOM kitchen = null!;

    /// <summary>Inactive prefab that new pizzas are instantiated from.</summary>
    public Pizza_ROOM template = null!;

    /// <summary>Particle system that plays before a new pizza appears.</summary>
    public ParticleSystem appearParticles = null!;

    protected override void HandleTap()
    {
        if (IsAttached || attachPoints.Exists(point => point.IsReservedFor(this))) return;
        var hand = attachPoints.OfType<PropHoldPoint>().FirstOrDefault(hand => hand.IsAvailable && hand.CanHoldProp(this));
        if (hand is null) return;
        Sound.Play("sfx_rem_jump", Transform);
        this.TryHopToAttachPoint(hand, height: 1, duration: .5f);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        bool isEaten = this.Get<Food>() is { IsConsumed: true };
        if (isEaten && kitchen.IsActiveAndEnabled) kitchen.RunCoroutine(new PizzaSupply(kitchen, this).ServeNext());
    }
}
