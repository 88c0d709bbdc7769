namespace Mobbi.NumberTrain;

/// <summary>Makes a dragged number brick follow the pointer, and snap to any free peg nearby.</summary>
sealed class PegSnapping(NumberBrick brick)
{
    SnapMotion approach = new(brick.snapSmoothTime, brick.clickSmoothTime, snapsWhenDown: true);
    NumberPeg? lastPeg;

    /// <summary>Whether the dragged brick has clicked onto a peg.</summary>
    public bool HasClicked { get; private set; }

    /// <summary>Moves the brick to the pointer or towards a peg. Called every frame.</summary>
    /// <param name="target">Position of the brick under the pointer.</param>
    /// <param name="peg">Peg to snap to, or null.</param>
    public void Follow(Vector3 target, NumberPeg? peg)
    {
        if (peg is null || peg != lastPeg)
        {
            ChangePeg(peg);
            lastPeg = peg;
        }
        if (peg is null) brick.Transform.Position = target;
        else MoveTowards(peg);
    }

    // Ends the approach to the previous peg, and starts the approach to the next one, if there is one.
    void ChangePeg(NumberPeg? nextPeg)
    {
        bool leavesPeg = HasClicked || approach.IsAbovePeg && nextPeg is null;
        if (leavesPeg) brick.aSource.PlayOneShot(brick.unclickClip);
        HasClicked = false;
        if (nextPeg is null) approach.Cancel();
        else approach.Begin();
    }

    void MoveTowards(NumberPeg peg)
    {
        var pegPosition = peg.Transform.Position;
        if (approach.TrySnap(brick.Transform, pegPosition))
        {
            HasClicked = true;
            brick.aSource.PlayOneShot(brick.clickClip);
        }
        var (position, rotation) = approach.AdvancePose(brick.Transform, pegPosition, Quaternion.Identity, hoverHeight: peg.pegHeight);
        brick.Transform.SetPose(position, rotation);
    }
}
