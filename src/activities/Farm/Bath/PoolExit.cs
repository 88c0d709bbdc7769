namespace Mobbi.Farm;

/// <summary>Makes an animal leave the washing trough over the step beside it. The step has room for one animal at a time.</summary>
sealed class PoolExit(BathTimeAnimal animal)
{
    bool isWaiting;

    BathTimeExitPeg Step => animal.exitWashingPoolPoint;

    public void Reset() => isWaiting = false;

    /// <summary>Makes the animal jump onto the step as soon as the step is free. Has no effect outside the washing trough.</summary>
    public void Leave()
    {
        isWaiting = false;
        if (!animal.IsInWater) return;
        bool canLeave = !animal.IsDragged && Step.IsAvailableAndUnoccupied;
        if (canLeave) animal.JumpTo(Step.Transform, heightMultiplier: 1, ArriveOnStep);
        else isWaiting = true;
    }

    void ArriveOnStep()
    {
        BathTimeController.Instance.SignalBucket();
        animal.AttachToBaseSnapPeg(Step);
        // Another animal may have been put on the step in the meantime.
        if (animal.Seat is null) animal.DefaultLandAction();
    }

    /// <summary>Makes a clean animal leave the washing trough if it has been waiting for the step to become free.</summary>
    public void LeaveIfWaiting()
    {
        if (isWaiting && !animal.coat.IsDirty) Leave();
    }
}
