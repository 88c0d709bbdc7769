using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>Figure that can fly, such as a bird.</summary>
public class FlyingTottle : MobbiTottle
{
    public override ITottleState NewDraggingState() => new FlyingDraggingState();

    public override bool TurnTo(Transform target, Action? doOnComplete = null) =>
        IsIdle && TrySetState(new FlyingTurnToObjectState(target, Transform.Position, Vector3.Zero, doOnComplete));

    public override bool CanEnterState(ITottleState? state) =>
        state is TurnToObjectState ? !IsSitting && !IsAttached && !IsDragging : base.CanEnterState(state);

    protected override void OnStarted()
    {
        SetInitialState();
        animator.IsInAir = IsInAir;
    }
}
