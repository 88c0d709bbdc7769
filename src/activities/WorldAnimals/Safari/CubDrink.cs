namespace Mobbi.WorldAnimals;

/// <summary>Drinking behaviour of the lion cub, which walks to the water and drinks while a crocodile surfaces.</summary>
sealed class CubDrink(LionCub cub)
{
    /// <summary>Squared distance from the drinking spot within which the cub does not need to walk.</summary>
    const float WaterDistanceSquared = .1f;

    /// <summary>Delay before the cub's first sip, and again before the crocodile surfaces, in seconds.</summary>
    const float SipDelay = .5f;

    const float DrinkTime = 5.85f;

    /// <summary>Time that the cub takes to lift its head after drinking, in seconds.</summary>
    const float HeadLiftTime = .4f;

    /// <summary>Smoothing time for the cub's turns on its way to the water, in seconds.</summary>
    const float TurnSmoothTime = .2f;

    public DrinkingSound Sound { get; } = new(cub);

    Transform[] WayPoints => cub.wayPoints;

    /// <summary>Coroutine in which the cub walks to the water and drinks. Call <see cref="StopRipples"/> after stopping it early.</summary>
    public IEnumerator<Wait> GoAndDrink()
    {
        foreach (var point in GetRemainingPath()) yield return Wait.For(WalkTo(point));
        cub.CurrentWalkSpeed = 0;
        BendDownToWater();
        ZoomInOnHead();
        yield return Wait.Seconds(SipDelay);
        StartRipples();
        cub.CloseEyes();
        yield return Wait.Seconds(SipDelay);
        cub.crocodile.AnimatePeekTo(1);
        yield return Wait.Seconds(DrinkTime);
        Sound.Stop();
        yield return Wait.Seconds(HeadLiftTime);
        StopRipples();
        cub.OpenEyes();
    }

    /// <summary>Returns the remaining points of the cub's path to the drinking spot. Empty if the cub is already there.</summary>
    public Vector3[] GetRemainingPath()
    {
        var position = cub.Transform.Position;
        Vector3[] path = [.. WayPoints.Select(static point => point.Position)];
        if (Vector3.DistanceSquared(position, path[^1]) < WaterDistanceSquared) return [];
        int first = 0;
        while (IsPassed(first)) first++;
        return path[first..];

        bool IsPassed(int index) => Array.Exists(path[(index + 1)..], next => IsBehind(path[index], next));

        // Whether a point of the path is behind the cub, as seen in the direction of a later point.
        bool IsBehind(Vector3 point, Vector3 next) => GetGroundCrossProduct(point - position, next - position) > 0;
    }

    /// <summary>
    /// Returns the cross product of two directions on the ground. Positive if the second one is to the right of the first.
    /// </summary>
    static float GetGroundCrossProduct(Vector3 first, Vector3 second) => first.Z * second.X - first.X * second.Z;

    /// <summary>Makes the cub walk to a position. The cub slows down while it turns.</summary>
    IEnumerator<Wait> WalkTo(Vector3 end)
    {
        var start = cub.Transform.Position;
        var facing = Angle.LookRotation((end - start) with { Y = 0 });
        float duration = start.GroundDistanceTo(end) / cub.walkMaxSpeed;
        float turnVelocity = 0;
        float time = 0;
        while (time < duration)
        {
            cub.CurrentWalkSpeed = cub.walkMaxSpeed;
            float angle = Angle.Between(cub.Transform.Rotation, facing);
            cub.Transform.Rotation = GeometryClasses.SmoothDampRotation(cub.Transform.Rotation, facing, ref turnVelocity, TurnSmoothTime);
            cub.Transform.Position = Vector3.Lerp(start, end, time / duration);
            yield return Wait.NextFrame;
            time += Time.Delta * GetSpeedFraction(angle);
        }
    }

    /// <summary>Returns the speed of a turning cub as a fraction of its normal speed.</summary>
    /// <param name="angle">Angle between the cub's direction and its path, in degrees.</param>
    static float GetSpeedFraction(float angle)
    {
        // Limit that lets even a cub that faces away from its target move a little.
        const float MaxAngle = 170;
        return 1 - MathF.Min(angle, MaxAngle) / 180;
    }

    void BendDownToWater()
    {
        cub.SetTriggerBriefly("Drink", resetAfter: .2f);
        cub.Transform.Rotation = Angle.LookRotation((WayPoints[^1].Position - WayPoints[^2].Position) with { Y = 0 });
    }

    void ZoomInOnHead() =>
        CameraEffects.Instance.AliveOrNull()?.ZoomFocus(cub.HeadTransform.Position.Add(x: -1), cub.camZoomDistace, cub.camZoomDuration,
            cub.camZoomSmoothTime, cub.camZoomResetSmootTime);

    /// <summary>Starts the ripples and the sound of the drinking cub.</summary>
    public void StartRipples()
    {
        cub.drinkWaterCircles.StartWaves();
        Sound.Start();
    }

    /// <summary>Stops the ripples and the sound of the drinking cub, and hides the crocodile.</summary>
    public void StopRipples()
    {
        cub.drinkWaterCircles.StopWaves();
        cub.crocodile.AnimatePeekTo(0);
        Sound.Stop();
    }
}
