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

    Coroutine? hop;

    protected override void HandleTap()
    {
        if (hop is { IsRunning: true } || IsAttached) return;
        var free = attachPoints.OfType<PropHoldPoint>().FirstOrDefault(hand => hand.IsAvailable && hand.CanHoldProp(this));
        if (free is not null) Restart(ref hop, HopInto(free));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (this.Get<Food>() is { IsConsumed: true } && kitchen.IsActiveAndEnabled) kitchen.Run(Respawn(kitchen, this));
    }

    IEnumerator<Wait> HopInto(PropHoldPoint hand)
    {
        var from = Transform.Position;
        Sound.Play("sfx_rem_jump", Transform);
        yield return Over(HopTime, progress => Transform.Position = Curves.Throw(from, hand.Transform.Position, 1, progress),
            asLongAs: () => !IsDragging);
        if (!IsDragging) AttachToPoint(hand);
        if (!IsAttached && !IsDragging) ReturnToOriginalPosition();
    }

    // Sparks and a harp announce it.
    static IEnumerator<Wait> Respawn(CameraIntrestPoint_ROOM kitchen, Pizza_ROOM eaten)
    {
        yield return Wait.Seconds(1);
        eaten.appearing.Play();
        Hear(SFX.default_harp_gliss_short, eaten.appearing.Transform);
        yield return Wait.Seconds(1);
        var next = eaten.template.Object.Copy(isActive: true).Require<Pizza_ROOM>();
        next.template = eaten.template;
        Hear(SFX.default_item_appear_01, next.Transform);
        kitchen.ReplaceProp(eaten, next);

        void Hear(string sound, Transform target)
        {
            if (SceneController_ROOM.Instance.IsThisTheCurrentIntrestPoint(kitchen)) Sound.PlayIfIdle(sound, target);
        }
    }
}
