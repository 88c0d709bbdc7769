namespace Mobbi.RescueAdventure;

/// <summary>Lets the country pass the fire engine: it gathers way with each tap, and rolls out when the engine does.</summary>
public sealed class BackgroundParalax : Component
{
    /// <summary>The pace that it takes by itself, the most, and what each tap adds to both.⧉3</summary>
    const float DefaultMaxSpeed = 4;
    const float MaxSpeed = 8;
    const float SpeedPerTap = 2;

    /// <summary>Pace that is lost in a second when nobody drives.</summary>
    const float Deceleration = 4;

    /// <summary>Units a second for each unit of pace and of the engine's speed.</summary>
    public float paralaxSpeed = .62f;

    public FireTruck fireTruck = null!;

    public FinishLine finish = null!;

    /// <summary>Each goes at a share of the speed of the road.</summary>
    public ParallaxLayer[] rows = [];

    float bgSpeed;
    float bgMaxSpeed = DefaultMaxSpeed;

    /// <summary>Of the road, in units a second.</summary>
    public float Speed { get; private set; }

    public void TapSpeedIncrease()
    {
        bgMaxSpeed = MathF.Min(bgMaxSpeed + SpeedPerTap, MaxSpeed);
        bgSpeed = MathF.Min(bgSpeed + SpeedPerTap, MaxSpeed);
    }

    protected override void OnUpdate()
    {
        float goal = fireTruck.IsDriving ? bgMaxSpeed : 0;
        float change = (fireTruck.IsDriving ? goal + 2 : Deceleration) * Time.Delta;
        bgSpeed += Math.Clamp(goal - bgSpeed, -change, change);
        // The finish stands beside the road: what comes in sight with it goes just as fast.
        Speed = finish.Approach ?? bgSpeed * fireTruck.CurrentSpeed * paralaxSpeed;
        foreach (var row in rows) row.Speed = Speed;
        // Both keep their places in the picture, and drive all the same.
        fireTruck.animator.RollWheelsBy(Speed * Time.Delta);
        fireTruck.game.policeBike.animator.RollWheelsBy(Speed * Time.Delta);
    }
}
