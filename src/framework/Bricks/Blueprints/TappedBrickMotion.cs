namespace Mobbi;

/// <summary>
/// Animation of a brick after a tap: it flies to its target position in the model, or hops in place if that position is blocked. In the
/// meantime, it is the <see cref="BuildBlueprint.TappedBlock"/> of its puzzle.
/// </summary>
sealed class TappedBrickMotion(FreeBuildKiroBrick brick)
{
    const float HopTime = 1;
    const float HopHeight = .5f;

    /// <summary>Minimum distance of a long flight, in units. Long flights take more time.</summary>
    const float LongFlightDistance = 1.05f;

    const float ShortFlightTime = .4f;
    const float LongFlightTime = .6f;
    const float FlightArcHeight = .5f;

    /// <summary>Distance in front of the building at which a brick is released if it cannot snap, in units.</summary>
    const float ReleaseDistance = 1.5f;

    Coroutine? movementCoroutine;

    BuildBlueprint Blueprint => brick.buildBlueprint;

    /// <summary>Makes the brick fly in an arc to a position, and releases it there.</summary>
    public void FlyTo(Vector3 position) => brick.Restart(ref movementCoroutine, Fly(position));

    IEnumerator<Wait> Fly(Vector3 position)
    {
        var start = brick.Transform.Position;
        bool wasConnected = brick.IsClicked;
        brick.Transform.Rotation = Quaternion.Identity;
        Blueprint.TappedBlock = brick;
        try
        {
            TakeOff(wasConnected);
            bool isLongFlight = Vector3.Distance(start, position) >= LongFlightDistance;
            yield return brick.Over(isLongFlight ? LongFlightTime : ShortFlightTime,
                progress => brick.Transform.Position = GetFlightPoint(progress), asLongAs: () => !brick.IsDragged);
            if (!brick.IsDragged) Land(position);
        }
        finally { EndTap(); }

        Vector3 GetFlightPoint(float progress)
        {
            float arcHeight = brick.explodeCurve.Evaluate(progress);
            var point = Vector3.Lerp(start, position, progress).Add(y: FlightArcHeight * arcHeight);
            // A brick from inside the building moves towards the camera to get out.
            return wasConnected ? point with { Z = start.Z - arcHeight } : point;
        }
    }

    void TakeOff(bool wasConnected)
    {
        // While the brick is flying, it is not part of the building.
        if (wasConnected) BrickBuilding.Instance.ReleaseBrick(brick);
        brick.Rigidbody?.IsDynamic = false;
        brick.SetSolid(false);
        brick.controller.PlayTapAudio();
    }

    void Land(Vector3 position)
    {
        brick.SetSolid(true);
        bool canSnap = brick.SetPrevSnapPosition();
        brick.Transform.Position = canSnap ? position : position.Add(z: -ReleaseDistance);
        BrickBuilding.Instance.PlayClickedAudio();
        brick.ConnectOrFallInPlace();
    }

    /// <summary>Makes the brick hop in place, because its target position is blocked.</summary>
    public void HopInPlace() => brick.Restart(ref movementCoroutine, Hop());

    IEnumerator<Wait> Hop()
    {
        var start = brick.Transform.Position;
        Blueprint.TappedBlock = brick;
        try
        {
            yield return brick.Over(HopTime,
                progress => brick.Transform.Position = start.Add(y: HopHeight * Blueprint.bounceCurve.Evaluate(progress)),
                asLongAs: () => !brick.IsDragged);
            if (!brick.IsDragged) brick.LetFall();
        }
        finally { EndTap(); }
    }

    void EndTap()
    {
        if (brick.IsMovingAfterTap) Blueprint.TappedBlock = null;
    }
}
