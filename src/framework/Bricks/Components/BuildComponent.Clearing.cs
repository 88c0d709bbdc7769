using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.Zelt.BrickBuilding;

// How it leaves the building area.
public partial class BuildComponent
{
    const float SuckTime = .5f, Rocking = 3, RocksPerSecond = 20;

    /// <summary>How high it rises to be out of sight.</summary>
    protected float offScreenHeight = 5;

    bool isSuckedUp;

    /// <summary>The vacuum takes it, rocking, up and away. Out of sight, it does not reach the piece.</summary>
    public virtual void SuckUp()
    {
        if (!IsVisible || isSuckedUp) return;
        isSuckedUp = true;
        LeaveOthers();
        Transform.Parent = null;
        IsTouchable = false;
        ClearBuildComponent();
        if (this.Get<Body>() is { } body) body.IsFree = false;
        var (position, rotation) = (Transform.Position, Transform.Rotation);
        Run(Utils.DoActionForDuration(SuckTime, share =>
        {
            float rock = -Rocking * MathF.Sin(share * SuckTime * RocksPerSecond * MathF.Tau);
            Transform.SetPose(position.Add(y: offScreenHeight * Easing.Quintic.In(share)),
                Quaternion.Concatenate(Angle.Turn(0, 0, rock), rotation));
        }, DestroyBuildComponent));
    }

    public virtual void DestroyBuildComponent()
    {
        ClearBuildComponent();
        Object.Destroy();
    }

    /// <summary>Takes it out of the building area, with its place and all that is known of it there. The object stays.</summary>
    public virtual void ClearBuildComponent()
    {
        Transform.Parent = null;
        if (Attachable is BaseProp { IsAttached: true } prop)
        {
            // Nobody goes on chewing what is no longer there.
            if (prop.Get<Food>() is not null && prop.AttachPoint!.GetAbove<MobbiTottle>() is { CurrentState: EatingState } eater)
                eater.TrySetState(new IdleState());
            prop.Detach();
        }
        RemoveTottles();
        ClearAttachPoints();
        if (brickBuildingController.OrNone() is { } building)
        {
            bool wasThere = building.AnchoredBricks.Contains(this) || building.LooseBricks.Contains(this);
            building.RemoveFromAllModuleBricks(this);
            building.RemoveAnchoredBrick(this);
            building.RemoveLooseBrick(this);
            if (wasThere) building.UpdateAllBuildComponentAttachPoints();
        }
        ParentModuleBrick = null;
        OnClearBuildComponent?.Invoke(Transform);
    }

    /// <summary>The vacuum takes all figures that it carries.</summary>
    protected virtual void RemoveTottles()
    {
        foreach (var piece in moduleBricks.ToArray())
            if (piece is BuildComponentTottle) piece.SuckUp();
    }

    // Who still stands on it when it goes: whoever hangs on a finger stays there, and those above the edge of the picture go unseen.
    void LeaveOthers()
    {
        foreach (var variation in attachPointVariations)
            foreach (var point in variation.BuildAttachPoints)
            {
                if (point.Attached is not { } item || !item.TryGetComponent<BuildComponent>(out var piece)) continue;
                if (piece.IsHeld) item.Detach();
                else if (!piece.IsVisible)
                {
                    piece.LeaveOthers();
                    piece.DestroyBuildComponent();
                }
            }
    }
}
