namespace Mobbi.Tottle;

/// <summary>Makes a figure move away when another figure bumps into it, and then turn to the camera.</summary>
public class TottleCollisionHandler : Component, ITriggerEnter, ITriggerExit
{
    /// <summary>Distance by which the figure moves away after a collision with another figure, in units.</summary>
    public float fleeDistance = 1.5f;

    MobbiTottle thisTottle = null!;
    Collider? crowdingTottle;

    /// <summary>Raised when the figure starts to move away after a collision. The argument is the other figure.</summary>
    public event Action<MobbiTottle>? OnTottleCollision;

    /// <summary>Raised when the figure has moved away and turned to the camera. The argument is this figure.</summary>
    public event Action<MobbiTottle>? OnFleeComplete;

    public bool ShouldIgnoreCollisions { get; set; }

    protected override void OnCreated() => thisTottle = this.Require<MobbiTottle>();

    public void OnTriggerEnter(Collider other)
    {
        if (ShouldIgnoreCollisions || other.Get<MobbiTottle>() is not { } tottle || tottle == thisTottle) return;
        // Figures that are already moving aside are ignored. Otherwise, two figures could chase each other.
        if (thisTottle.IsSteppingAside || tottle.IsSteppingAside) return;
        crowdingTottle = other;
        thisTottle.WhenIdle(() => FleeFrom(tottle));
    }

    void FleeFrom(MobbiTottle other)
    {
        // The other figure may have left while this one was busy.
        bool isStillClose = crowdingTottle.AliveOrNull()?.Get<MobbiTottle>() == other;
        if (!isStillClose || !ShouldFleeOnCollision(other)) return;
        thisTottle.Flee(other.Transform, fleeDistance, doRun: true, () => thisTottle.WhenIdle(TurnToCamera));
        OnTottleCollision?.Invoke(other);
    }

    protected virtual bool ShouldFleeOnCollision(MobbiTottle other) => true;

    void TurnToCamera()
    {
        if (Camera.Main is { } camera) thisTottle.TurnTo(camera.Transform, () => OnFleeComplete?.Invoke(thisTottle));
    }

    public void OnTriggerExit(Collider other)
    {
        if (other == crowdingTottle) crowdingTottle = null;
    }
}
