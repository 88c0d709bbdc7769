namespace Mobbi.PlayHouse;

/// <summary>Water droplet that grows, drifts sideways, rotates and fades out.</summary>
sealed class Droplet : Component
{
    /// <summary>Random parameters of a droplet's movement.</summary>
    /// <param name="Drift">Direction and relative speed for a droplet that drifts to the left.</param>
    /// <param name="StartAngle">Initial rotation, in degrees.</param>
    /// <param name="TurnSeconds">Time that the droplet takes to rotate by 110°, in seconds.</param>
    readonly record struct Motion(Vector2 Drift, float StartAngle, float TurnSeconds);

    const float DriftSpeed = 12;

    const float GrowSeconds = 1;

    /// <summary>Time that a droplet would take to shrink to nothing, in seconds. It fades out earlier.</summary>
    const float ShrinkSeconds = 2;

    const float FadeInSeconds = .18f;
    const float FadeOutSeconds = .26f;

    static readonly RandomArea tearDrift = new(Left: -3.5f, Right: -2, Bottom: 1, Top: 1.5f);
    static readonly RandomArea splashDrift = new(Left: -3, Right: 0, Bottom: -.5f, Top: 3);

    public UiImage droplet = null!;
    public Texture[] droplets = [];

    Vector2 velocity;
    float age;
    float targetScale;
    float startAngle;
    float turnSpeed;

    /// <summary>Shows the droplet on a parent rectangle, and plays its animation.</summary>
    /// <param name="direction">1 to drift to the left, -1 to drift to the right.</param>
    public void LifeCycle(UiRect parent, Vector2 position, int direction, bool isTear)
    {
        const float InitialTilt = 25;
        const float TurnAngle = 110;
        droplet.ShowAt(parent, position);
        droplet.Texture = GameRandom.Pick(droplets);
        age = 0;
        droplet.Alpha = 0;
        targetScale = GameRandom.Range(.75f, 2);
        var motion = isTear ? CreateTearMotion() : CreateSplashMotion();
        velocity = motion.Drift * new Vector2(direction, 1) * DriftSpeed;
        startAngle = motion.StartAngle + InitialTilt * direction;
        turnSpeed = TurnAngle * direction / motion.TurnSeconds;
    }

    static Motion CreateTearMotion() => new(tearDrift.Pick(), StartAngle: 180, TurnSeconds: 2.5f);

    static Motion CreateSplashMotion() => new(splashDrift.Pick(), StartAngle: 0, TurnSeconds: GameRandom.Range(2, 4f));

    protected override void OnUpdate()
    {
        age += Time.Delta;
        Drift();
        RotateDrop();
        GrowVisibility();
    }

    void Drift() => droplet.Rect.AnchoredPosition += velocity * Time.Delta;

    void RotateDrop() => Transform.LocalEulerAngles = new(0, 0, startAngle + turnSpeed * age);

    void GrowVisibility()
    {
        if (age < GrowSeconds)
        {
            this.SetScale(targetScale * (age / GrowSeconds));
            droplet.Alpha = Math.Clamp(age / FadeInSeconds, 0, 1);
            return;
        }
        float shrinkingTime = age - GrowSeconds;
        this.SetScale(targetScale * (1 - shrinkingTime / ShrinkSeconds));
        droplet.Alpha = Math.Clamp(1 - shrinkingTime / FadeOutSeconds, 0, 1);
        if (age > GrowSeconds + FadeOutSeconds) Object.IsActive = false;
    }
}
