namespace Mobbi.ConstructionSite;

/// <summary>Lands on top of each tower and dances there, until its brick moves.</summary>
public sealed class Seagull : Animal
{
    /// <summary>It perches no lower, on nothing that leans more degrees, and on nothing whose squared speed is more.⧉3</summary>
    const float MinPerchHeight = 3;
    const float MaxPerchTilt = 5;
    const float MaxPerchSpeedSquared = .5f;

    const float SearchInterval = 3;

    public float topFlightSpeed = 5;
    public float flightSmoothTime = 1;
    public Transform safetyRefPos = null!;
    public string squakClips = "seagull";
    public string flapClip = "wings_small";

    Vector3 velocity;
    double lastFlap;

    /// <summary>The brick that it sits on, or flies to.</summary>
    public TowerBrick? Perch { get; private set; }

    public override bool CanBeDragged => false;

    public override void OnTap(PointerEvent eventData) => Freak();

    protected override void OnStarted()
    {
        base.OnStarted();
        Run(RunBehaviour());
    }

    static bool IsAtRest(TowerBrick brick) => brick.IsAlive && brick.rigidBody.Velocity.LengthSquared() < MaxPerchSpeedSquared;

    /// <summary>The top of the tower, or nothing as long as that leans: on any other brick it would stand inside the next.</summary>
    static TowerBrick? GetHighTowerBrick() =>
        KeepOnWreckingActivityController.Instance.wreckTower.CurrentStructure?.TowerBricks
            .Where(static brick => brick.IsAlive && brick.rigidBody.IsDynamic).MaxBy(static brick => brick.Top.Y) is { } top
        && IsAtRest(top) && top.Top.Y > MinPerchHeight && Angle.Between(top.Transform.Up, Vector3.UnitY) <= MaxPerchTilt ? top : null;

    IEnumerator<Wait> RunBehaviour()
    {
        while (true)
        {
            yield return Wait.For(FlyToSafetyCoroutine());
            yield return Wait.For(SitOnTowerBrickModeCoroutine(Perch!));
            Freak();
        }
    }

    IEnumerator<Wait> FlyToSafetyCoroutine()
    {
        animator.SetBool("isFlying", true);
        velocity = default;
        Perch = null;
        for (double search = Time.Now + SearchInterval; Perch is null;)
        {
            if (animator.IsInState("ani_cs_SeagullFlying"))
                FlyToward(safetyRefPos.Position, flightSmoothTime, isHeard: velocity.Length() > 1);
            yield return Wait.Frame;
            if (Time.Now < search) continue;
            search += SearchInterval;
            Perch = GetHighTowerBrick();
        }
    }

    IEnumerator<Wait> SitOnTowerBrickModeCoroutine(TowerBrick brick)
    {
        Transform.Rotation = Angle.LookRotation(-Vector3.UnitZ);
        for (double? dance = null; IsAtRest(brick);)
        {
            // A tower that was knocked may still creep.
            var position = brick.seagullSitSpot?.Position ?? brick.Top;
            FlyToward(position, .3f, isHeard: dance is null);
            bool isThere = Vector3.Distance(Transform.Position, position) < .1f;
            animator.SetBool("isFlying", !isThere);
            if (isThere && !(Time.Now < dance))
            {
                if (dance is null) LookAround();
                dance = Time.Now + Chance.Range(3, 6f);
                if (IsVisible) Dance();
            }
            yield return Wait.Frame;
        }
    }

    void FlyToward(Vector3 target, float smoothTime, bool isHeard)
    {
        Transform.Position =
            Smooth.Damp(Transform.Position, Transform.Position.MoveToward(target, topFlightSpeed * smoothTime), ref velocity, smoothTime);
        // The slower it flies, the faster it has to flap.
        float flyAnimSpeed = 1 + Math.Clamp(1 - velocity.Length() / topFlightSpeed, 0, 1);
        animator.SetFloat("flySpeed", flyAnimSpeed);
        if (!isHeard || !IsVisible || Time.Now - lastFlap <= 1 / flyAnimSpeed) return;
        lastFlap = Time.Now;
        Sound.Play(flapClip, Transform, .5f);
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
}
