using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Helper methods for detaching a brick and the bricks attached to it before it is removed.</summary>
static class BrickRemoval
{
    /// <summary>Detaches a prop from its attach point. If a figure is eating the prop, it stops eating.</summary>
    public static void DetachProp(BaseProp prop)
    {
        if (prop.AttachPoint.AliveOrNull() is not { } attachPoint) return;
        bool isEaten = prop.Get<Food>() is not null;
        if (isEaten && attachPoint.GetInParents<MobbiTottle>() is { CurrentState: EatingState } eater) eater.TrySetState(new IdleState());
        prop.Detach();
    }

    /// <summary>
    /// Releases the bricks attached to a brick that is being removed. Detaches those that the player is dragging, and destroys those that
    /// are off-screen, because the vacuum cleaner ignores them.
    /// </summary>
    public static void DetachOrDestroyAttachedBricks(BuildComponent support)
    {
        foreach (var point in support.OwnAttachPoints)
        {
            if (point.Attached is not { } item || !item.TryGetComponent<BuildComponent>(out var brick)) continue;
            if (brick.IsHeld) item.Detach();
            else if (!brick.IsVisible)
            {
                DetachOrDestroyAttachedBricks(brick);
                brick.DestroyBuildComponent();
            }
        }
    }
}
