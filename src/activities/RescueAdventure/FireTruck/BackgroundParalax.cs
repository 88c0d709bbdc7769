namespace Mobbi.RescueAdventure;

/// <summary>Scrolls the landscape past the fire engine. Each tap on the engine makes it scroll faster.</summary>
public sealed class BackgroundParalax : Component
{
    /// <summary>Initial limit of the background speed, in abstract units. Taps raise it.</summary>
    const float DefaultMaxSpeed = 4;

    /// <summary>Maximum background speed, in abstract units.</summary>
    const float MaxSpeed = 8;

    /// <summary>Increase of the background speed and of its limit with each tap.</summary>
    const float SpeedPerTap = 2;

    /// <summary>Decrease of the background speed per second while the fire engine does not drive.</summary>
    const float Deceleration = 4;

    /// <summary>Speed of the road in units per second, for each unit of background speed and of the fire engine's speed.</summary>
    public float paralaxSpeed = .62f;

    public FireTruck fireTruck = null!;

    public FinishLine finish = null!;

    /// <summary>Layers of the landscape. Each scrolls at its own fraction of the speed of the road.</summary>
    public ParallaxLayer[] rows = [];

    float bgSpeed;
    float bgMaxSpeed = DefaultMaxSpeed;

    /// <summary>Speed of the road, in units per second.</summary>
    public float Speed { get; private set; }

    /// <summary>Increases the background speed. Called on each tap on the fire engine.</summary>
    public void TapSpeedIncrease()
    {
        bgMaxSpeed = MathF.Min(bgMaxSpeed + SpeedPerTap, MaxSpeed);
        bgSpeed = MathF.Min(bgSpeed + SpeedPerTap, MaxSpeed);
    }

    protected override void OnUpdate()
    {
        float targetSpeed = fireTruck.IsDriving ? bgMaxSpeed : 0;
        float maxChange = (fireTruck.IsDriving ? targetSpeed + 2 : Deceleration) * Time.Delta;
        bgSpeed += Math.Clamp(targetSpeed - bgSpeed, -maxChange, maxChange);
        // The finish stands beside the road, so the road has to move as fast as the finish approaches.
        Speed = finish.Approach ?? bgSpeed * fireTruck.CurrentSpeed * paralaxSpeed;
        foreach (var row in rows) row.Speed = Speed;
        // The vehicles stay on the screen, so their wheels turn with the road.
        fireTruck.animator.RollWheelsBy(Speed * Time.Delta);
        fireTruck.game.policeBike.animator.RollWheelsBy(Speed * Time.Delta);
    }
}
