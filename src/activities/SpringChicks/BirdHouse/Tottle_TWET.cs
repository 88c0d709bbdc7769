using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Somebody who lives in the clearing: glad of a seat on the building, and never thrown away.</summary>
public class Tottle_TWET : BrickBuildingTottle
{
    const float HopTime = .35f;

    Transform jumpExitTarget = null!;

    public override bool CanEnterState(ITottleState? state) =>
        state is JumpingState ? !IsHoldingProp && !IsDragging : base.CanEnterState(state);

    /// <summary>Down from wherever it sits, to where it stood at first, but right below. Nothing happens to who stands there.</summary>
    public IEnumerator<Wait> JumpToFloor(FigureTask task)
    {
        if (!IsAttached) yield break;
        jumpExitTarget.Position = jumpExitTarget.Position with { X = Transform.Position.X };
        try { yield return task.HopTo(() => jumpExitTarget, HopTime); }
        finally
        {
            // A brick that lies about would go on carrying it.
            if (!IsAttached) LeaveBuilding();
        }
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        jumpExitTarget = new SceneObject("Jump Target").Transform;
        jumpExitTarget.Position = Transform.Position;
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        tossing.Stop(this);
        throwing.Stop(this);
        rBody.OrNull()?.IsDynamic = false;
        if (!IsAttached) LetGo();
        else WhenIdle(() =>
        {
            if (IsAttached) Celebrate();
        });
    }
}
