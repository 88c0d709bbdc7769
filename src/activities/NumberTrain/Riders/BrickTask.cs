namespace Mobbi.NumberTrain;

/// <summary>Base class for tasks of a rider who carries a brick. The rider drops the brick if interrupted.</summary>
public abstract class BrickTask(TrainKid kid)
{
    /// <summary>Walking speed during the task, as a multiple of the rider's normal speed.</summary>
    const float HurrySpeedFactor = 1.5f;

    protected TrainKid Kid => kid;

    /// <summary>Walking speed during the task, in units per second.</summary>
    protected float Speed => HurrySpeedFactor * kid.walkMaxSpeed;

    protected static Train Train => Train.Instance;

    /// <summary>Subscribes to the animation events of the rider's hands closing and opening.</summary>
    internal void SubscribeToEvents() => kid.animator.EventReached += clipEvent =>
    {
        if (clipEvent == HandClips.Grab) PickUpBlockAnimationEvent();
        else if (clipEvent == HandClips.Release) PutDownBlockAnimationEvent();
    };

    /// <summary>Puts the brick in the rider's hands. Called when the hands close.</summary>
    protected abstract void PickUpBlockAnimationEvent();

    /// <summary>Releases the brick. Called when the hands open or the task ends.</summary>
    protected abstract void PutDownBlockAnimationEvent();

    /// <summary>Attaches a brick to the rider's hands. Has no effect if it is null or already there.</summary>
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

    /// <summary>Returns the position on the ground where the rider stands beside a given position, at the same X coordinate.</summary>
    protected Vector3 GetPositionBeside(Vector3 position) => position with { Y = 0, Z = kid.zPos };
}
