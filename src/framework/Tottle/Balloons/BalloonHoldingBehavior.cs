using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.States;
using R3;

namespace Mobbi.Tottle;

/// <summary>Makes a figure fall slowly when it holds one balloon, and float when it holds two.</summary>
public class BalloonHoldingBehavior : Component
{
    /// <summary>Height above the ground at which the figure floats, in world units.</summary>
    public float floatHeight = 1.5f;

    readonly ReactiveList<Balloon> heldBalloons = [];
    MobbiTottle tottle = null!;

    public event Action<MobbiTottle>? OnFloatBegin;

    public int NumBalloonsHeld => heldBalloons.Count;

    protected override void OnCreated()
    {
        tottle = this.Require<MobbiTottle>();
        tottle.OnPropHeld += HandlePropHeld;
        tottle.OnPropReleased += HandlePropReleased;
    }

    protected override void OnStarted() =>
        heldBalloons.CountChanged.Subscribe(UpdateStateForBalloonCount).RegisterTo(this.GetDestroyToken());

    protected override void OnDestroyed()
    {
        tottle.OnPropHeld -= HandlePropHeld;
        tottle.OnPropReleased -= HandlePropReleased;
    }

    void HandlePropHeld(MobbiTottle tottle, IAttachable prop, AttachPoint point)
    {
        if (prop.TryGetComponent<Balloon>(out var balloon)) heldBalloons.Add(balloon);
    }

    void HandlePropReleased(MobbiTottle tottle, IAttachable prop, AttachPoint point)
    {
        if (prop.TryGetComponent<Balloon>(out var balloon)) heldBalloons.Remove(balloon);
    }

    void UpdateStateForBalloonCount(int count)
    {
        // The number of balloons is evaluated again at the end of the drag.
        if (tottle.CurrentState is DraggingState)
        {
            tottle.TrySetState(new DraggingWithBalloonState());
            return;
        }
        switch (count)
        {
            case Balloons.CountToFloat:
                tottle.Detach();
                if (tottle.TrySetState(new FloatWithBalloonState())) OnFloatBegin?.Invoke(tottle);
                break;

            case 1:
                tottle.TrySetState(tottle.IsInAir ? new FallingWithBalloonState(MobbiTottle.FacingCamera) : new IdleWithBalloonState());
                break;

            case 0 when tottle.IsInAir:
                tottle.TrySetState(new FallingState(MobbiTottle.FacingCamera));
                break;

            case 0 when tottle.IsIdle:
                tottle.TrySetState(new IdleState());
                break;
        }
    }
}
