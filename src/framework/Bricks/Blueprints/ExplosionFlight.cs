namespace Mobbi;

/// <summary>Flight of a brick out of an exploding model, to a random position on the ground beside it.</summary>
static class ExplosionFlight
{
    /// <summary>Maximum horizontal distance of a short flight, in units. Short flights take less time.</summary>
    const float ShortFlightDistance = 1.05f;

    const float ShortFlightTime = .4f;
    const float LongFlightTime = .65f;
    const float ArcHeight = .8f;

    /// <summary>Coroutine that makes a brick fly out of the model to the ground.</summary>
    public static IEnumerator<Wait> Play(FreeBuildKiroBrick brick)
    {
        brick.Transform.Parent = null;
        var start = brick.Transform.Position;
        var target = ChooseLandingPoint(start);
        Loosen(brick);
        brick.controller.PlayExplodingAudio();
        bool isShortFlight = MathF.Abs(target.X - start.X) < ShortFlightDistance;
        yield return brick.Over(isShortFlight ? ShortFlightTime : LongFlightTime, progress =>
            brick.Transform.Position = Vector3.Lerp(start, target, progress).Add(y: ArcHeight * brick.explodeCurve.Evaluate(progress)));
        brick.Rigidbody?.Velocity = default;
    }

    static void Loosen(FreeBuildKiroBrick brick)
    {
        brick.IsClicked = false;
        brick.Interactable = false;
        brick.Rigidbody?.IsDynamic = true;
        brick.Rigidbody?.Velocity = default;
        brick.Rigidbody?.FrozenAxes = Axes.OutOfPlane;
    }

    // Returns a random position on the ground in front of the building, away from the building's centre.
    static Vector3 ChooseLandingPoint(Vector3 start)
    {
        const float MaxScatter = 1.4f;
        const float OutwardShift = .6f;
        var building = BrickBuilding.Instance;
        float x = GameRandom.Range(start.X - MaxScatter, start.X + MaxScatter);
        x += x >= building.Transform.Position.X ? OutwardShift : -OutwardShift;
        return new(x, start.Y, building.LooseBrickDepth);
    }
}
