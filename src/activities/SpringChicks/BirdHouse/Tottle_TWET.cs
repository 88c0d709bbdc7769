using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>
/// Component for a figure in the clearing with the bird house. It celebrates when it is put on the bird house, and cannot be thrown.
/// </summary>
public class Tottle_TWET : BrickBuildingTottle
{
    const float HopTime = .35f;

    /// <summary>Marker for the position where the figure lands when it jumps off the bird house.</summary>
    Transform jumpExitTarget = null!;

    protected override void OnStarted()
    {
        base.OnStarted();
        jumpExitTarget = new SceneObject(name: "Jump Target").Transform;
        jumpExitTarget.Position = Transform.Position;
    }

    public override bool CanEnterState(ITottleState? state) =>
        state is JumpingState ? !IsHoldingProp && !IsDragging : base.CanEnterState(state);

    /// <summary>
    /// Makes the figure jump off the bird house and land directly below. Has no effect if the figure is already on the ground.
    /// </summary>
    public IEnumerator<Wait> JumpToFloor(FigureTask task)
    {
        if (!IsAttached) yield break;
        jumpExitTarget.Position = jumpExitTarget.Position with { X = Transform.Position.X };
        try { yield return task.HopTo(() => jumpExitTarget, HopTime); }
        finally
        {
            // Removes the figure from the bird house, because a loose brick would still carry it.
            if (!IsAttached) LeaveBuilding();
        }
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        tossCoroutine.Stop(this);
        throwCoroutine.Stop(this);
        rBody.AliveOrNull()?.IsDynamic = false;
        if (!IsAttached) LetGo();
        else WhenIdle(() =>
        {
            if (IsAttached) Celebrate();
        });
    }
}
