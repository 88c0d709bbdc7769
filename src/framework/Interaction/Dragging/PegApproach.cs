namespace Mobbi;

/// <summary>Movement of a dragged item to a peg. The peg is reserved for the item until the item arrives.</summary>
sealed class PegApproach
{
    SnapMotion motion = new(approachTime: 0, sinkTime: .025f);

    /// <summary>Peg to which the item is attached or moving, or null.</summary>
    public BaseSnapPeg? Peg { get; private set; }

    /// <summary>Whether the item is moving to the peg.</summary>
    public bool IsMoving => motion.IsMoving;

    /// <summary>Reserves another peg for the item, and cancels the previous reservation.</summary>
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

    /// <summary>
    /// Attaches the item if it has reached the peg. Returns true in the frame in which the item is attached, and false otherwise.
    /// </summary>
    /// <param name="goal">Position of the item on the peg, in world space.</param>
    public bool TryAttach(ISnappable item, Transform itemTransform, Vector3 goal)
    {
        if (!motion.TrySnap(itemTransform, goal)) return false;
        Peg?.Attach(item);
        return true;
    }

    /// <inheritdoc cref="SnapMotion.AdvancePose"/>
    public (Vector3 Position, Quaternion Rotation) AdvancePose(Transform item, Vector3 goal, Quaternion targetRotation) =>
        motion.AdvancePose(item, goal, targetRotation);

    /// <summary>Ends the drag. An item that is attached to the peg stays attached.</summary>
    public void End() => Peg = null;
}
