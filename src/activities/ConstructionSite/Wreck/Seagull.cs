namespace Mobbi.ConstructionSite;

/// <summary>Seagull that lands on top of each tower, and dances there until the brick below it moves.</summary>
public sealed class Seagull : Animal
{
    /// <summary>Minimum height of a tower brick for the seagull to land on it, in units.</summary>
    const float MinPerchHeight = 3;

    /// <summary>Maximum tilt of a tower brick for the seagull to land on it, in degrees.</summary>
    const float MaxPerchTilt = 5;

    /// <summary>Squared speed above which a tower brick counts as moving, in units squared per second squared.</summary>
    const float MaxPerchSpeedSquared = .5f;

    /// <summary>Interval between searches for a brick to land on, in seconds.</summary>
    const float SearchInterval = 3;

    public float topFlightSpeed = 5;
    public float flightSmoothTime = 1;
    public Transform safetyRefPos = null!;
    public string squakClips = "seagull";
    public string flapClip = "wings_small";

    readonly SeagullFlight flight;

    public Seagull() => flight = new(this);

    /// <summary>Brick that the seagull is sitting on or flying to, or null if there is none.</summary>
    public TowerBrick? Perch { get; private set; }

    public override bool CanBeDragged => false;

    protected override void OnStarted()
    {
        base.OnStarted();
        RunCoroutine(RunBehaviour());
    }

    IEnumerator<Wait> RunBehaviour()
    {
        while (true)
        {
            yield return Wait.For(FlyToSafetyCoroutine());
            yield return Wait.For(SitOnTowerBrickModeCoroutine(Perch!));
            Freak();
        }
    }

    /// <summary>Coroutine in which the seagull hovers beside the tower until there is a brick to land on.</summary>
    IEnumerator<Wait> FlyToSafetyCoroutine()
    {
        animator.SetBool("isFlying", true);
        flight.Reset();
        Perch = null;
        double nextSearch = Time.Now + SearchInterval;
        while (Perch is null)
        {
            if (animator.IsInState("ani_cs_SeagullFlying"))
                flight.FlyToward(safetyRefPos.Position, flightSmoothTime, isHeard: flight.Speed > 1);
            yield return Wait.NextFrame;
            if (Time.Now < nextSearch) continue;
            nextSearch += SearchInterval;
            Perch = GetHighTowerBrick();
        }
    }

    /// <summary>
    /// Returns the highest brick of the tower, or null if the seagull cannot land there. On lower bricks, the seagull could clip into the
    /// brick above.
    /// </summary>
    static TowerBrick? GetHighTowerBrick()
    {
        var tower = KeepOnWreckingActivityController.Instance.wreckTower.CurrentStructure;
        var looseBricks = tower?.TowerBricks.Where(static brick => brick.IsAlive && brick.rigidBody.IsDynamic);
        var highestBrick = looseBricks?.MaxBy(static brick => brick.Top.Y);
        if (highestBrick is null) return null;
        bool isHigh = highestBrick.Top.Y > MinPerchHeight;
        bool isUpright = Angle.Between(highestBrick.Transform.Up, Vector3.UnitY) <= MaxPerchTilt;
        return IsAtRest(highestBrick) && isHigh && isUpright ? highestBrick : null;
    }

    static bool IsAtRest(TowerBrick brick) => brick.IsAlive && brick.rigidBody.Velocity.LengthSquared() < MaxPerchSpeedSquared;

    /// <summary>Coroutine in which the seagull flies to a brick, and dances on it from time to time until the brick moves.</summary>
    IEnumerator<Wait> SitOnTowerBrickModeCoroutine(TowerBrick brick)
    {
        Transform.Rotation = Angle.LookRotation(-Vector3.UnitZ);
        bool isApproaching = true;
        double nextDance = double.NegativeInfinity;
        while (IsAtRest(brick))
        {
            // Follows the brick, because a tower can still move slowly after a push.
            var position = brick.seagullSitSpot?.Position ?? brick.Top;
            flight.FlyToward(position, smoothTime: .3f, isHeard: isApproaching);
            bool isOnBrick = Vector3.Distance(Transform.Position, position) < .1f;
            animator.SetBool("isFlying", !isOnBrick);
            if (isOnBrick && Time.Now >= nextDance)
            {
                if (isApproaching) LookAround();
                isApproaching = false;
                nextDance = Time.Now + GameRandom.Range(3, 6f);
                if (IsVisible) Dance();
            }
            yield return Wait.NextFrame;
        }
    }

    void Dance()
    {
        animator.SetTrigger("Dance");
        Sound.Play(flapClip, Transform);
    }

    void Freak()
    {
        animator.SetTrigger("Freak");
        Sound.Play(squakClips, Transform);
        Sound.Play(flapClip, Transform);
    }

    public override void OnTap(PointerEvent eventData) => Freak();
}
