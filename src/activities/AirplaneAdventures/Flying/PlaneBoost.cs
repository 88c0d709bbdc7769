namespace Mobbi.AirplaneAdventures;

/// <summary>Speed boost of the player's plane, which moves it ahead on the screen and then back to its resting point.</summary>
sealed class PlaneBoost(Airplane plane)
{
    const float maxTapDistance = 3.5f;
    const float maxDragDistance = 2;

    // Durations of a boost in the air, of a boost on the ground, and of the return to the resting point, in seconds.
    const float AirSeconds = 2;
    const float GroundSeconds = 1.4f;
    const float ReturnSeconds = 1.2f;

    readonly GenerationCounter horizontalMoves = new();

    Transform Transform => plane.Transform;

    /// <summary>
    /// Stops the plane's current horizontal movement on the screen. The returned token stays current until the next movement begins.
    /// </summary>
    public GenerationCounter.Generation Interrupt() => horizontalMoves.StartNew();

    /// <summary>Whether the plane is close enough to its resting point for another boost.</summary>
    public bool InBoostRange()
    {
        float maxDistance = plane.IsDragged ? maxDragDistance : maxTapDistance;
        return MathF.Abs(Transform.Position.X - plane.RestingX) < maxDistance;
    }

    /// <summary>Coroutine that boosts the plane: moves it ahead on the screen, and then back.</summary>
    /// <param name="speedMultiplier">Maximum distance that the plane moves ahead, in units.</param>
    public IEnumerator<Wait> BoostForward(float speedMultiplier)
    {
        var token = horizontalMoves.StartNew();
        float start = Transform.Position.X;
        float duration = plane.IsInAir ? AirSeconds : GroundSeconds;
        float distance = (plane.Destination - Transform.Position).Normalized().X * speedMultiplier;
        plane.planeState = Airplane.MoveType.Boosting;
        yield return plane.Over(duration, t => MoveTo(start + distance * TransformMath.GetHalfSine(t)), asLongAs: () => token.IsCurrent);
        if (!token.IsCurrent) yield break;
        plane.planeState = Airplane.MoveType.Idle;
        if (plane.IsInAir) plane.ReturnToScreenPoint();
        else plane.PlaneSpeed = 0;
    }

    /// <summary>
    /// Coroutine that moves the flying plane back to its resting point. Has no effect while the player is dragging the plane.
    /// </summary>
    public IEnumerator<Wait> ReturnToScreenPoint()
    {
        if (plane.IsDragged) yield break;
        var token = horizontalMoves.StartNew();
        float start = Transform.Position.X;
        float end = plane.RestingX;
        yield return plane.Over(ReturnSeconds, t => MoveTo(float.Lerp(start, end, t)), asLongAs: () => plane.IsInAir && token.IsCurrent);
    }

    void MoveTo(float x) => Transform.Position = Transform.Position with { X = x };
}
