using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Figure at the bird house. Celebrates when placed on it, and cannot be thrown.</summary>
public class Tottle_TWET : BrickBuildingTottle, ICollisionStay
{
    const float HopTime = .35f;

    /// <summary>Speed at which loose bricks and birds slide off the figure, in units per second.</summary>
    const float SlideSpeed = 2;

    /// <summary>Landing position for the figure when jumping off the bird house.</summary>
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
    /// Task coroutine: the figure jumps off the bird house to the ground in front of it. Ends at once if the figure is not on the bird
    /// house.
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

    /// <summary>
    /// Makes loose bricks and birds slide off the figure. Otherwise, they would pile up on its head or beside it in mid-air, and hide the
    /// bird house.
    /// </summary>
    public void OnCollisionStay(Contact contact)
    {
        const float MinSteepness = .2f;
        bool isOnTop = -contact.Normal.Y > MinSteepness;
        if (!isOnTop || contact.Body is not { IsDynamic: true } item) return;
        // All figures push in the same direction, so that nothing gets stuck between two of them.
        item.Velocity = item.Velocity with { X = SlideSpeed };
        // On the left of the head, the item has to climb over it.
        bool isBlockedByHead = contact.Normal.X > MinSteepness;
        if (isBlockedByHead) item.Velocity = item.Velocity with { Y = SlideSpeed };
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
