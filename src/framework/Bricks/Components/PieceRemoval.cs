using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Separates a building piece that is being removed from its attach point, and from the pieces attached to it.</summary>
static class PieceRemoval
{
    /// <summary>Detaches a prop from its attach point. If a figure is eating the prop, the figure stops.</summary>
    public static void LeaveAttachPoint(BaseProp prop)
    {
        if (prop.AttachPoint.AliveOrNull() is not { } attachPoint) return;
        bool isEaten = prop.Get<Food>() is not null;
        if (isEaten && attachPoint.GetInParents<MobbiTottle>() is { CurrentState: EatingState } eater) eater.TrySetState(new IdleState());
        prop.Detach();
    }

    /// <summary>
    /// Detaches all pieces that are attached to a building piece held by the player. Destroys pieces off the screen, because the vacuum
    /// cleaner ignores them.
    /// </summary>
    public static void ReleaseAttachedPieces(BuildComponent support)
    {
        foreach (var point in support.OwnAttachPoints)
        {
            if (point.Attached is not { } item || !item.TryGetComponent<BuildComponent>(out var piece)) continue;
            if (piece.IsHeld) item.Detach();
            else if (!piece.IsVisible)
            {
                ReleaseAttachedPieces(piece);
                piece.DestroyBuildComponent();
            }
        }
    }
}
