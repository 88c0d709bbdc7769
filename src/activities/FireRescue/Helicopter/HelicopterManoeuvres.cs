namespace Mobbi.FireRescue;

/// <summary>
/// Manoeuvres of the rescue helicopter from take-off to landing. Each one is a coroutine that cancels the previous manoeuvre, except
/// hovering and landing.
/// </summary>
sealed class HelicopterManoeuvres(HelicopterController helicopter, HelicopterFlight flight)
{
    readonly Transform body = helicopter.Transform;
    readonly Vector3 forward = helicopter.Transform.Forward;
    readonly Plane draggingPlane = DragPlane.CreateThrough(helicopter.Transform.Position);
    readonly Camera camera = Camera.GetCameraOf(helicopter);
    Coroutine? moving;
    Coroutine? hovering;
    Coroutine? landing;

    static HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    static HelicopterHighWaterController Water => HelicopterHighWaterController.Instance!;

    public void Start(IEnumerator<Wait> movement) => helicopter.Restart(ref moving, movement);

    public void Stop()
    {
        moving?.Stop();
        StopHovering();
    }

    public void StopHovering() => hovering?.Stop();

    public void TakeOff(Action onComplete) => Start(TakeOffCoroutine(onComplete));

    /// <summary>Makes the helicopter climb away from the mission that it is hovering at.</summary>
    /// <param name="onComplete">Called at the end of the climb.</param>
    public void LeaveMission(Action onComplete) => Start(LeaveMissionCoroutine(onComplete));

    /// <summary>Makes the helicopter fly to a position that the player has tapped.</summary>
    public void FlyTo(Vector3 position, Action onArrived) => Start(FlyInDirectionCoroutine(position, onArrived));

    /// <summary>Makes the helicopter and its hose follow a pointer until the drag ends.</summary>
    public void Follow(PointerEvent pointer) => Start(DragCoroutine(pointer));

    /// <summary>Makes the helicopter slow down to a hover and level out.</summary>
    public void Hover()
    {
        StopHovering();
        hovering = HoverCoroutine();
    }

    /// <summary>Makes the helicopter land while the landing pad scrolls into place underneath.</summary>
    /// <param name="onLanded">Called when the helicopter has landed.</param>
    public void Land(Action onLanded)
    {
        landing?.Stop();
        landing = LandingCoroutine(onLanded);
    }

    Coroutine HoverCoroutine()
    {
        const float HoverSeconds = 4;
        if (Game.IsNearEvent()) flight.ScrollSpeed = 0;
        flight.Stop();
        var startRotation = body.Rotation;
        var lookPoint = Water.IsWaterStarted
            ? (forward * HelicopterFlight.AheadDistance) with { Y = body.Position.Y }
            : flight.PointAhead;
        return helicopter.Over(HoverSeconds, t =>
        {
            if (!Game.IsNearEvent()) flight.ScrollSpeed *= 1 - Easing.Quadratic.Out(t);
            body.Rotation = Quaternion.Lerp(startRotation, flight.GetRotationToward(lookPoint), t);
        });
    }

    Coroutine LandingCoroutine(Action onLanded)
    {
        const float LandingSeconds = 2.5f;
        var path = new LandingPath(body, helicopter.helicopterLandingPad.Position);
        return helicopter.Over(LandingSeconds, t =>
        {
            flight.ScrollSpeed = helicopter.PadSpeed;
            path.Place(body, t);
        }, onLanded);
    }

    IEnumerator<Wait> TakeOffCoroutine(Action onComplete)
    {
        const float TakeOffSeconds = 2.5f;
        const float TakeOffRise = .3f;
        const float CurveHeight = 1.8f;
        helicopter.Pilot?.TakeOff();
        Vector3 start = body.Position;
        Vector3 end = start with { Y = flight.MinHeight + TakeOffRise };
        helicopter.PlayHopAnimation();
        yield return helicopter.Over(TakeOffSeconds, t =>
        {
            var position = Blend.Lerp(start, end, Easing.Quadratic.Out(t));
            flight.RiseTo(position.Add(y: helicopter.takeOffCurve.Evaluate(t) * CurveHeight));
        }, onComplete);
    }

    IEnumerator<Wait> LeaveMissionCoroutine(Action onComplete)
    {
        const float MissionExitSeconds = 1.3f;
        const float MissionExitRise = 4.5f;
        Vector3 start = body.Position;
        Vector3 end = start with { Y = flight.MinHeight + MissionExitRise };
        helicopter.PlayHopAnimation();
        yield return helicopter.Over(MissionExitSeconds, t =>
        {
            flight.RiseTo(Blend.Lerp(start, end, Easing.Quadratic.In(t)));
            helicopter.Pilot?.TakeOff();
        }, onComplete);
    }

    IEnumerator<Wait> FlyInDirectionCoroutine(Vector3 position, Action onArrived)
    {
        var target = flight.ClampHeight(position) with { Z = body.Position.Z };
        var path = new TapFlightPath(target - body.Position);
        yield return helicopter.Over(path.Duration, t =>
        {
            path.Update(t);
            flight.Target = body.Position + path.TargetOffset;
        });
        onArrived();
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        while (helicopter.IsDragging)
        {
            if (draggingPlane.GetPointUnder(pointer, camera) is { } point) flight.Target = point;
            if (Game.IsAtEvent()) Water.SetWaterTargetPosition(Water.GetWaterTargetPosition(pointer));
            yield return Wait.NextFrame;
        }
    }
}
