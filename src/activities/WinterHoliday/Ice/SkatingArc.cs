namespace Mobbi.WinterHoliday;

/// <summary>
/// Radius of a skater's path around the centre of the lake. It smoothly approaches a random target, which changes every few seconds.
/// </summary>
struct SkatingArc
{
    // Range of the time after which the target radius changes, in seconds.
    const float MinArcTime = 4;
    const float MaxArcTime = 8;

    float targetRadius;
    float radiusVelocity;
    float timeToNextArc;

    public float Radius { get; private set; }

    static FrozenLake Lake => SkateController.Instance.frozenLake;

    public void Start()
    {
        Radius = GetRandomRadius();
        targetRadius = Radius;
        radiusVelocity = 0;
        timeToNextArc = GameRandom.Range(MinArcTime, MaxArcTime);
    }

    /// <summary>Updates the radius. Called once per frame while the skater glides.</summary>
    public void Update()
    {
        timeToNextArc -= Time.Delta;
        if (timeToNextArc < 0)
        {
            targetRadius = GetRandomRadius();
            timeToNextArc = GameRandom.Range(MinArcTime, MaxArcTime);
        }
        Radius = Smooth.Damp(Radius, targetRadius, ref radiusVelocity, smoothTime: 1);
    }

    static float GetRandomRadius() => GameRandom.Range(Lake.innerRadius, Lake.outerRadius);
}
