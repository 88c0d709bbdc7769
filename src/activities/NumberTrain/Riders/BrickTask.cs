namespace Mobbi.NumberTrain;

/// <summary>Base class for the tasks in which a rider carries a brick. If a task is interrupted, the rider drops the brick.</summary>
public abstract class BrickTask(TrainKid kid)
{
    /// <summary>Walking speed of a rider who carries or fetches a brick, as a multiple of the normal speed.</summary>
    const float HurrySpeedFactor = 1.5f;

    protected TrainKid Kid => kid;

    /// <summary>Walking speed of the rider during the task, in units per second.</summary>
    protected float Speed => HurrySpeedFactor * kid.walkMaxSpeed;

    protected static Train Train => Train.Instance;

    /// <summary>Subscribes to the animation events at which the rider's hands close and open.</summary>
    internal void SubscribeToEvents() => kid.animator.EventReached += clipEvent =>
    {
        if (clipEvent == HandClips.Grab) PickUpBlockAnimationEvent();
        else if (clipEvent == HandClips.Release) PutDownBlockAnimationEvent();
    };

    /// <summary>Puts the brick into the rider's hands. Called when the hands close.</summary>
    protected abstract void PickUpBlockAnimationEvent();

    /// <summary>Releases the brick. Called when the hands open, or when the task ends.</summary>
    protected abstract void PutDownBlockAnimationEvent();

    /// <summary>Attaches a brick to the rider's hands, unless it is already there.</summary>
    /// <param name="offset">Offset of the brick from the hands.</param>
    protected void PutInHands(Component? brick, Vector3 offset)
    {
        if (brick is null || brick.Transform.Parent == kid.pickUpBrickParent) return;
        brick.Transform.SetParent(kid.pickUpBrickParent, keepWorld: false);
        brick.Transform.SetLocalTransform(offset, Quaternion.Identity, Vector3.One);
    }

    protected void FreeHands()
    {
        kid.animator.SetBool("isHoldingBlock", false);
        kid.Interactable = true;
    }

    /// <summary>Returns the position on the rider's path with the same x coordinate as the given position.</summary>
    protected Vector3 GetPositionBeside(Vector3 position) => position with { Y = 0, Z = kid.zPos };
}
