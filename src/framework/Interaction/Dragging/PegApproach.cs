namespace Mobbi;

/// <summary>Moves a dragged item to a peg, and attaches it there. The peg is reserved for the item until it arrives.</summary>
sealed class PegApproach
{
    SnapMotion motion = new(approachTime: 0, sinkTime: .025f);

    /// <summary>Peg to which the dragged item is attached or moving, or null.</summary>
    public BaseSnapPeg? Peg { get; private set; }

    /// <summary>Whether the dragged item is still moving to the peg.</summary>
    public bool IsMoving => motion.IsMoving;

    /// <summary>Sends the dragged item to another peg, which is reserved for it. The previously reserved peg is freed.</summary>
    /// <param name="currentPeg">Peg to which the item stays attached until it arrives, or null.</param>
    public void ChangePeg(BaseSnapPeg? peg, ISnappable item, BaseSnapPeg? currentPeg)
    {
        if (Peg.AliveOrNull() is { } reservedPeg && reservedPeg != currentPeg) reservedPeg.Detach(item);
        Peg = peg;
        if (peg is null || peg == currentPeg)
        {
            motion.Cancel();
            return;
        }
        motion.Begin();
        peg.ReserveFor(item);
    }

    /// <summary>Attaches the dragged item to the peg once it has arrived. Returns true only in the frame in which that happens.</summary>
    /// <param name="goal">Position of the item when attached to the peg, in world space.</param>
    public bool TryAttach(ISnappable item, Transform itemTransform, Vector3 goal)
    {
        if (!motion.TrySnap(itemTransform, goal)) return false;
        Peg?.Attach(item);
        return true;
    }

    /// <inheritdoc cref="SnapMotion.AdvancePose"/>
    public (Vector3 Position, Quaternion Rotation) AdvancePose(Transform item, Vector3 goal, Quaternion targetRotation) =>
        motion.AdvancePose(item, goal, targetRotation);

    /// <summary>Ends the drag. An item that is already attached to the peg stays there.</summary>
    public void End() => Peg = null;
}
