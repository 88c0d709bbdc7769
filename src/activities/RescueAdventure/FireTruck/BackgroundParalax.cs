namespace Mobbi.RescueAdventure;

/// <summary>
/// Scrolls the parallax layers of the landscape past the fire engine. Each tap on the fire engine makes them scroll faster.
/// </summary>
public sealed class BackgroundParalax : Component
{
    /// <summary>Initial limit for the scroll speed, in arbitrary units. Taps on the fire engine raise it.</summary>
    const float DefaultMaxSpeed = 4;

    /// <summary>Highest possible limit for the scroll speed, in arbitrary units.</summary>
    const float MaxSpeed = 8;

    /// <summary>Increase of the scroll speed and its limit per tap on the fire engine, in arbitrary units.</summary>
    const float SpeedPerTap = 2;

    /// <summary>Base acceleration of the scrolling, in arbitrary speed units per second. The current speed limit is added to it.</summary>
    const float BaseAcceleration = 2;

    /// <summary>Deceleration of the scrolling when the fire engine stops, in arbitrary speed units per second.</summary>
    const float Deceleration = 4;

    /// <summary>
    /// Conversion factor to the road's scroll speed in units per second. Multiplied by the internal scroll speed and the fire engine's
    /// speed, which are both in arbitrary units.
    /// </summary>
    public float paralaxSpeed = .62f;

    public FireTruck fireTruck = null!;

    public FinishLine finishLine = null!;

    /// <summary>Parallax layers of the landscape. Each one scrolls at its own fraction of the road's speed.</summary>
    public ParallaxLayer[] rows = [];

    float bgSpeed;
    float bgMaxSpeed = DefaultMaxSpeed;

    /// <summary>Scroll speed of the road, in units per second.</summary>
    public float Speed { get; private set; }

    /// <summary>Raises the scroll speed and its limit after a tap on the fire engine.</summary>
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
