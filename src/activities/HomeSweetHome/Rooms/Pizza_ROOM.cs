namespace Mobbi.HomeSweetHome;

/// <summary>A pizza that hops into the cook's hands at a tap. When it is eaten, the next one comes.</summary>
public sealed class Pizza_ROOM : RoomProp
{
    const float HopTime = .5f;

    public RoomTottle dad = null!;
    public CameraIntrestPoint_ROOM kitchen = null!;

    /// <summary>A sleeping one, to be copied, and the spray with which it appears.</summary>
    public Pizza_ROOM template = null!;

    public ParticleSystem appearing = null!;

    Routine? hop;

    protected override void HandleTap()
    {
        if (hop is { IsRunning: true } || IsAttached) return;
        if (attachPoints.OfType<PropHoldPoint>().FirstOrDefault(hand => hand.IsAvailable && hand.CanHoldProp(this)) is { } hand) Restart(ref hop, HopInto(hand));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (this.Get<Food>() is { IsConsumed: true } && kitchen.IsRunning) kitchen.After(2, () => Respawn(kitchen, this));
    }

    IEnumerator<Wait> HopInto(PropHoldPoint hand)
    {
        var from = Transform.Position;
        yield return Over(HopTime, share => Transform.Position = Timing.Throw(from, hand.Transform.Position, 1, share), asLongAs: () => !IsDragging);
        if (!IsDragging) AttachToPoint(hand);
        if (!IsAttached && !IsDragging) ReturnToOriginalPosition();
    }

    static void Respawn(CameraIntrestPoint_ROOM kitchen, Pizza_ROOM eaten)
    {
        var next = eaten.template.Object.Copy(isActive: true).The<Pizza_ROOM>();
        next.template = eaten.template;
        eaten.appearing.Play();
        if (SceneController_ROOM.Instance.IsThisTheCurrentIntrestPoint(kitchen)) Sound.PlayOnce(SFX.default_item_appear_01, next.Transform);
        kitchen.Swap(eaten, next);
    }
}
