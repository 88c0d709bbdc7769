namespace Mobbi.RescueAdventure;

/// <summary>
/// Component that scrolls the parallax layers of the landscape past the fire engine. Each tap on the engine makes them scroll faster.
/// </summary>
public sealed class BackgroundParalax : Component
{
    /// <summary>Initial limit of the landscape's scroll speed, in arbitrary units. Taps raise the limit.</summary>
    const float DefaultMaxSpeed = 4;

    /// <summary>Maximum scroll speed of the landscape, in arbitrary units.</summary>
    const float MaxSpeed = 8;

    /// <summary>Increase of the landscape's scroll speed, and of its limit, with each tap on the fire engine.</summary>
    const float SpeedPerTap = 2;

    /// <summary>
    /// Acceleration of the landscape up to its limit, in arbitrary speed units per second. The limit itself is added to this value.
    /// </summary>
    const float BaseAcceleration = 2;

    /// <summary>Deceleration of the landscape while the fire engine is not driving, in arbitrary speed units per second.</summary>
    const float Deceleration = 4;

    /// <summary>
    /// Conversion factor from the product of the background speed and the fire engine's speed to the speed of the road in units per second.
    /// </summary>
    public float paralaxSpeed = .62f;

    public FireTruck fireTruck = null!;

    public FinishLine finishLine = null!;

    /// <summary>Parallax layers of the landscape. Each layer scrolls at a different fraction of the road's speed.</summary>
    public ParallaxLayer[] rows = [];

    float bgSpeed;
    float bgMaxSpeed = DefaultMaxSpeed;

    /// <summary>Scroll speed of the road, in units per second.</summary>
    public float Speed { get; private set; }

    /// <summary>Increases the scroll speed of the landscape. Called on each tap on the fire engine.</summary>
    public void TapSpeedIncrease()
    {
        bgMaxSpeed = MathF.Min(bgMaxSpeed + SpeedPerTap, MaxSpeed);
        bgSpeed = MathF.Min(bgSpeed + SpeedPerTap, MaxSpeed);
    }

    protected override void OnUpdate()
    {
        float targetSpeed = fireTruck.IsDriving ? bgMaxSpeed : 0;
        float acceleration = fireTruck.IsDriving ? targetSpeed + BaseAcceleration : Deceleration;
        float maxChange = acceleration * Time.Delta;
        bgSpeed += Math.Clamp(targetSpeed - bgSpeed, -maxChange, maxChange);
        // During the approach, the road scrolls at the speed of the finish gate, which stands beside it.
        Speed = finishLine.ApproachSpeed ?? bgSpeed * fireTruck.CurrentSpeed * paralaxSpeed;
        foreach (var row in rows) row.Speed = Speed;
        fireTruck.game.RollWheels(Speed * Time.Delta);
    }
}
