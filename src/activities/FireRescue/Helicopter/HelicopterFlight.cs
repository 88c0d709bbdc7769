namespace Mobbi.FireRescue;

/// <summary>
/// Flies the rescue helicopter towards a target. The helicopter itself only climbs, descends and turns, while the landscape scrolls past.
/// </summary>
sealed class HelicopterFlight(Transform helicopter)
{
    /// <summary>Maximum flying height of the helicopter, in units.</summary>
    public const float MaxHeight = 42.5f;

    /// <summary>Distance from the helicopter to <see cref="PointAhead"/>, in units.</summary>
    public const float AheadDistance = 5;

    const float missionHelicopterSpeed = .8f;
    const float baseHelicopterSpeed = 1.2f;

    // Distance above the helicopter up to which a target still counts as below it, in units.
    const float BelowTolerance = .4f;

    readonly FlightSpeed speed = new();

    /// <summary>World-space position that the helicopter is flying to.</summary>
    public Vector3 Target { get; set; }

    /// <summary>Scroll speed of the landscape, in units per second. Positive values scroll it to the left.</summary>
    public float ScrollSpeed { get; set; }

    /// <summary>Minimum flying height of the helicopter, in units.</summary>
    public float MinHeight { get; set; } = 3.5f;

    /// <summary>
    /// Whether the player is steering by a tap rather than a drag. After a tap, the helicopter does not dive towards a target below it.
    /// </summary>
    public bool IsSteeredByTap { get; set; }

    /// <summary>Point straight ahead of the helicopter, the default target for flying and looking.</summary>
    public Vector3 PointAhead => helicopter.Position + new Vector3(FacesLeft ? -AheadDistance : AheadDistance, 0, 0);

    public bool IsTargetBelow => Target.Y < helicopter.Position.Y + BelowTolerance;

    bool FacesLeft => helicopter.EulerAngles.Y.Wrapped(360) > 180;

    bool IsDiving => IsTargetBelow && !IsSteeredByTap;

    static HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    /// <summary>Moves the helicopter towards its target for one frame.</summary>
    public void Update()
    {
        const float TurningSpeed = 1.5f;
        bool isNearMission = Game.IsNearEvent();
        var position = helicopter.Position;
        Target = Target with { Z = position.Z };
        var target = ClampHeight(Target);
        var offset = target - position;

        speed.UpdateMomentum(IsDiving);
        TurnToward(Game.IsAtEvent() ? GetMissionLookPoint() : target, TurningSpeed * Time.Delta);
        float climbSpeed = isNearMission ? missionHelicopterSpeed : baseHelicopterSpeed;
        helicopter.Position = position.Add(y: offset.Y * climbSpeed * speed.Momentum * Time.Delta);
        ScrollSpeed = speed.UpdateScrollSpeed(offset.X, helicopter.Position.Y, isNearMission);
    }

    /// <summary>
    /// Stops the helicopter immediately. The landscape keeps scrolling until the caller sets <see cref="ScrollSpeed"/> to 0.
    /// </summary>
    public void Stop() => speed.Stop();

    /// <summary>
    /// Moves the helicopter to a position on its take-off path, and turns it a little further to the right. Call once per frame.
    /// </summary>
    public void RiseTo(Vector3 position)
    {
        const float TurningSpeed = 1.4f;
        Target = position;
        helicopter.Position = position;
        TurnToward(position.Add(x: 5), speed.Momentum * TurningSpeed * Time.Delta);
    }

    public Vector3 ClampHeight(Vector3 position) => position with { Y = Math.Clamp(position.Y, MinHeight, MaxHeight) };

    public Quaternion GetRotationToward(Vector3 point)
    {
        const float DivePitch = 10;
        if (Game.IsAtEvent()) return FlightAttitude.GetMissionRotation(point, helicopter.Position);
        float divePitch = IsDiving ? MathF.Abs(ScrollSpeed) / 20 * DivePitch + DivePitch : 0;
        return FlightAttitude.GetRotationToward(point, helicopter.Position, divePitch);
    }

    void TurnToward(Vector3 point, float progress) =>
        helicopter.Rotation = Quaternion.Lerp(helicopter.Rotation, GetRotationToward(point), Math.Clamp(progress, 0, 1));

    // Returns the point that the helicopter faces during a mission, well in front of it. The target of the water can be so close that the
    // helicopter would tip over.
    Vector3 GetMissionLookPoint()
    {
        var target = HelicopterHighWaterController.Instance.WaterTargetPosition;
        var position = helicopter.Position;
        return new(target.X, position.Y - 1, MathF.Min(target.Z, position.Z - 5));
    }
}
