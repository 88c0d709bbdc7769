namespace Mobbi.Tottle;

/// <summary>Makes its figure step aside when another one walks into it, and then turn back to its viewer.</summary>
public class TottleCollisionHandler : Component, ITriggerEnter, ITriggerExit
{
    /// <summary>How far it gets away.</summary>
    public float fleeDistance = 1.5f;

    MobbiTottle thisTottle = null!;
    Collider? crowdingTottle;

    /// <summary>With the other one.</summary>
    public event Action<MobbiTottle>? OnTottleCollision;

    /// <summary>It has stepped aside and turned back.</summary>
    public event Action<MobbiTottle>? OnFleeComplete;

    public bool ShouldIgnoreCollisions { get; set; }

    public virtual void OnTriggerEnter(Collider other)
    {
        if (ShouldIgnoreCollisions || other.Get<MobbiTottle>() is not { } tottle || tottle == thisTottle) return;
        // They would only chase each other to and fro.
        if (thisTottle.IsMakingRoom || tottle.IsMakingRoom) return;
        crowdingTottle = other;
        thisTottle.WhenIdle(() => React(tottle));
    }

    public void OnTriggerExit(Collider other)
    {
        if (other == crowdingTottle) crowdingTottle = null;
    }

    protected override void OnCreated() => thisTottle = this.Require<MobbiTottle>();

    protected virtual bool ShouldFleeOnCollision(MobbiTottle other) => true;

    void React(MobbiTottle other)
    {
        // By the time it is idle, somebody else may crowd it whom it does not flee from, such as one in its own arms.
        if (crowdingTottle.OrNull()?.Get<MobbiTottle>() != other || !ShouldFleeOnCollision(other)) return;
        thisTottle.Flee(other.Transform, fleeDistance, doRun: true, () => thisTottle.WhenIdle(TurnToCamera));
        OnTottleCollision?.Invoke(other);
    }

    void TurnToCamera()
    {
        if (Camera.Main is { } camera) thisTottle.TurnTo(camera.Transform, () => OnFleeComplete?.Invoke(thisTottle));
    }
}
