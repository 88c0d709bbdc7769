namespace Mobbi;

/// <summary>
/// Animations of a brick that belongs to a <see cref="BuildBlueprint"/>. The brick flies out of the exploding model, hops, scales up when
/// it reappears, and flies to its target position after a tap.
/// </summary>
sealed class BrickTweens(FreeBuildKiroBrick brick)
{
    const float HopTime = 1;
    const float HopHeight = .5f;
    const float HintTime = .7f;
    const float HintHeight = .7f;
    const float GrowTime = .2f;

    /// <summary>Maximum distance of a short flight, which takes less time, in units.</summary>
    const float ShortFlightDistance = 1.05f;

    const float FlightArcHeight = .5f;

    // Distance between the building and a brick that is released in front of it because it cannot snap, in units.
    const float ReleaseDistance = 1.5f;

    Coroutine? movement;
    Coroutine? scaling;
    Coroutine? hinting;

    BuildBlueprint Blueprint => brick.buildBlueprint;

    /// <summary>Moves the brick in an arc to a position, and releases it there.</summary>
    public void FlyTo(Vector3 position) => brick.Restart(ref movement, Fly(position));

    /// <summary>Makes the brick hop in place. Called when its target position is blocked.</summary>
    public void HopInPlace() => brick.Restart(ref movement, Hop());

    /// <summary>Makes the brick hop, as a hint that the player can place it next.</summary>
    public void Hint()
    {
        var start = brick.Transform.Position;
        brick.Rigidbody?.IsDynamic = false;
        brick.controller.PlayPromptAudio();
        brick.Over(ref hinting, HintTime,
            progress => brick.Transform.Position = start.Add(y: HintHeight * Blueprint.bounceCurve.Evaluate(progress)),
            onComplete: () =>
            {
                // The brick must fall if the brick below it is removed.
                if (!brick.IsHeld) brick.Rigidbody?.IsDynamic = true;
            },
            asLongAs: () => !brick.IsDragged && Blueprint.TappedBlock != brick);
    }

    /// <summary>Scales the brick up from 0, so that it appears.</summary>
    public void Appear()
    {
        // A tween that is still running would also change the scale.
        Tweening.Kill(brick.Transform);
        brick.Rigidbody?.IsDynamic = false;
        brick.Over(ref scaling, GrowTime, progress => brick.Transform.LocalScale = new(progress), onComplete: () =>
        {
            // During the animation, the player may have connected the brick, or a crane may have picked it up.
            bool isLoose = !brick.IsHeld && !brick.IsClicked && Blueprint.TappedBlock != brick;
            if (isLoose) brick.Rigidbody?.IsDynamic = true;
        });
    }

    /// <summary>Coroutine that moves the brick out of the model to a random position on the ground beside it.</summary>
    public IEnumerator<Wait> FlyOutOfModel()
    {
        const float ShortFlightTime = .4f;
        const float LongFlightTime = .65f;
        const float ArcHeight = .8f;
        brick.Transform.Parent = null;
        var start = brick.Transform.Position;
        var target = ChooseLandingPoint(start);
        brick.IsClicked = false;
        brick.Interactable = false;
        brick.Rigidbody?.IsDynamic = true;
        brick.Rigidbody?.Velocity = default;
        brick.Rigidbody?.FrozenAxes = Axes.OutOfPlane;
        brick.controller.PlayExplodingAudio();
        bool isShortFlight = MathF.Abs(target.X - start.X) < ShortFlightDistance;
        yield return brick.Over(isShortFlight ? ShortFlightTime : LongFlightTime, progress =>
            brick.Transform.Position = Vector3.Lerp(start, target, progress).Add(y: ArcHeight * brick.explodeCurve.Evaluate(progress)));
        brick.Rigidbody?.Velocity = default;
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

    IEnumerator<Wait> Fly(Vector3 position)
    {
        const float ShortFlightTime = .4f;
        const float LongFlightTime = .6f;
        var start = brick.Transform.Position;
        bool wasConnected = brick.IsClicked;
        brick.Transform.Rotation = Quaternion.Identity;
        Blueprint.TappedBlock = brick;
        try
        {
            TakeOff(wasConnected);
            bool isLongFlight = Vector3.Distance(start, position) >= ShortFlightDistance;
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
        brick.Transform.Position = brick.SetPrevSnapPosition() ? position : position.Add(z: -ReleaseDistance);
        BrickBuilding.Instance.PlayClickedAudio();
        brick.ReleaseInPlace();
    }

    IEnumerator<Wait> Hop()
    {
        var start = brick.Transform.Position;
        Blueprint.TappedBlock = brick;
        try
        {
            yield return brick.Over(HopTime,
                progress => brick.Transform.Position = start.Add(y: HopHeight * Blueprint.bounceCurve.Evaluate(progress)),
                asLongAs: () => !brick.IsDragged);
            if (!brick.IsDragged) brick.DropInPlace();
        }
        finally { EndTap(); }
    }

    void EndTap()
    {
        if (Blueprint.TappedBlock == brick) Blueprint.TappedBlock = null;
    }
}
