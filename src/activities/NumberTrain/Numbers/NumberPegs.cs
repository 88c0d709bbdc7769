namespace Mobbi.NumberTrain;

/// <summary>Helper methods for the train's pegs for number bricks.</summary>
static class NumberPegs
{
    /// <summary>Maximum distance for a brick to snap onto a peg, as a fraction of the screen height.</summary>
    const float SnapDistance = .1f;

    static NumberPeg[] All => Train.Instance.NumberPegs;

    /// <summary>Returns the active peg for a number, or null if there is none.</summary>
    public static NumberPeg? Find(int number) => Array.Find(All, peg => peg.IsActiveAndEnabled && peg.TargetNumber == number);

    /// <summary>Whether all numbers below a limit are on their pegs.</summary>
    /// <param name="limit">First number that is not checked.</param>
    public static bool AreAllNumbersPlacedBelow(int limit)
    {
        for (int number = 1; number < limit; number++)
        {
            if (Find(number) is not { HasCorrectBrick: true }) return false;
        }
        return true;
    }

    /// <summary>
    /// Returns the free peg that appears nearest to a position on the screen, regardless of its number. Null if none is within snapping
    /// distance.
    /// </summary>
    /// <param name="position">Position in world space.</param>
    public static NumberPeg? FindNearestFree(Vector3 position)
    {
        var freePegs = All.Where(static peg => peg.IsActiveAndEnabled && !peg.IsOccupied);
        float maxDistanceSquared = MathF.Pow(SnapDistance * Screen.Height, 2);
        return DistanceUtils.GetNearestObjectByScreenDistance(position, freePegs, Camera.GetCameraOf(Train.Instance), maxDistanceSquared);
    }

    /// <summary>Makes all bricks on wrong pegs hop back to their row.</summary>
    public static void SendWrongBricksBack()
    {
        foreach (var peg in All)
        {
            if (peg is { HasWrongBrick: true, AttachedBrick: { } brick }) brick.SnapBack();
        }
    }
}
