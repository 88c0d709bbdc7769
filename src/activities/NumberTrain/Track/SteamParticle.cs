namespace Mobbi.NumberTrain;

/// <summary>
/// Steam puff from the engine's funnel. Normally rises behind the train, but spreads over the train near a station. If the train is
/// reversing, the puff waits ahead of the funnel to be sucked in.
/// </summary>
sealed class SteamParticle(SceneObject puff)
{
    /// <summary>Distance from the funnel at which a steam puff has fully spread to cover the train, in units.</summary>
    const float SettleDistance = 1.8f;

    /// <summary>Height of the steam above the funnel while it does not cover the train, in units.</summary>
    const float RiseHeight = 2;

    /// <summary>Look-ahead time for a reversing train, in seconds. Determines how far ahead of the train new steam appears.</summary>
    const float LookAheadSeconds = 1.2f;

    /// <summary>Time that the funnel of a reversing train takes to suck in a steam puff, in seconds.</summary>
    const float SuckTime = .15f;

    /// <summary>Scale multiplier for steam puffs that cover the train.</summary>
    const float CoverScale = 2;

    /// <summary>Train speed below which steam disappears twice as fast, in units per second.</summary>
    const float StandingSpeed = 1;

    /// <summary>
    /// Train velocity below which the funnel sucks in steam, in units per second. Negative because the train is reversing.
    /// </summary>
    const float ReverseSpeed = -2;

    /// <summary>
    /// Train velocity below which new steam appears ahead of the train, as a fraction of the top speed. Negative because the train is
    /// reversing.
    /// </summary>
    const float ReversingSpeedFraction = -.2f;

    /// <summary>
    /// Remaining distance to the funnel at which a steam puff starts to be sucked in, as a fraction of the initial distance.
    /// </summary>
    const float SuctionDistance = .1f;

    /// <summary>Spread of a narrow steam trail, as a multiple of each puff's random drift.</summary>
    const float TrailSpread = .5f;

    /// <summary>Spread of a steam cloud that covers the train, as a multiple of each puff's random drift.</summary>
    const float CoverSpread = 1.75f;

    readonly Transform transform = puff.Transform;
    Vector3 startPos;

    // Velocity of the puff's smoothed movement, in units per second.
    Vector3 velocity;

    // Random direction in which the puff leaves the middle of the cloud. It has no depth.
    Vector3 drift;

    // Time since the puff appeared, or since the suction began, in seconds.
    float age;

    // Age at which the puff disappears, in seconds.
    float lifeTime;

    float size;
    float riseSpeed;

    // Height by which the puff of steam has risen, in units.
    float risenHeight;

    // Maximum speed of the train so far, as a fraction of its top speed.
    float maxSpeed;

    /// <summary>
    /// Maximum distance that the funnel has moved away from the steam puff so far, as a fraction of <see cref="SettleDistance"/> from 0 to
    /// 1.
    /// </summary>
    float maxDistance;

    // Minimum distance between the puff and the funnel so far, as a fraction of the initial distance.
    float minDistance;

    Motion motion;

    // A puff that appears while the train drives backwards awaits the train, before the funnel sucks it in.
    enum Motion { Trailing, WaitingForTrain, ReturningToFunnel }

    public bool IsFlying => puff.IsActive;

    bool IsSuckedIn => motion == Motion.ReturningToFunnel;

    public void Hide() => puff.IsActive = false;

    /// <summary>Moves the steam puff along with the train when it jumps to the other end of the loop.</summary>
    public void LoopTeleportBy(float distance)
    {
        startPos.X += distance;
        transform.Position = transform.Position.Add(x: distance);
    }

    /// <summary>Spawns the steam puff at the funnel, or ahead of the funnel if the train is reversing.</summary>
    /// <param name="funnelPosition">Position of the funnel.</param>
    /// <param name="lifeTime">Lifetime of the steam puff, in seconds.</param>
    public void Spawn(Vector3 funnelPosition, Train train, float lifeTime, float scale)
    {
        const float InitialScale = .01f;
        bool isReversing = train.CurrentSpeed < ReversingSpeedFraction * train.topSpeed;
        motion = isReversing ? Motion.WaitingForTrain : Motion.Trailing;
        startPos = funnelPosition.Add(x: train.CurrentSpeed * (isReversing ? LookAheadSeconds : Time.Delta));
        size = scale * (train.SteamCover > .5f ? CoverScale : 1);
        this.lifeTime = lifeTime;
        drift = GameRandom.PointInSphere() with { Z = 0 };
        riseSpeed = GameRandom.Range(.5f, 1.1f);
        ResetMotion();
        transform.Position = startPos;
        transform.LocalScale = new(InitialScale);
        puff.IsActive = true;
    }

    void ResetMotion()
    {
        age = 0;
        risenHeight = 0;
        maxSpeed = 0;
        maxDistance = 0;
        minDistance = float.PositiveInfinity;
        velocity = default;
    }

    /// <summary>Updates the steam puff's position and scale. Called once per frame.</summary>
    /// <param name="funnelPosition">Position of the funnel.</param>
    public void Step(Vector3 funnelPosition, Train train)
    {
        float progress = age / lifeTime;
        if (progress >= 1)
        {
            Hide();
            return;
        }
        Move(funnelPosition, train, progress);
        UpdateAge(train);
        UpdateSize(progress);
    }

    void Move(Vector3 funnelPosition, Train train, float progress)
    {
        switch (motion)
        {
            case Motion.Trailing: Trail(funnelPosition, train, progress); break;
            case Motion.WaitingForTrain: WaitForTrain(funnelPosition, train); break;
            case Motion.ReturningToFunnel: transform.Position = Vector3.Lerp(startPos, funnelPosition.Add(y: .2f), progress); break;
        }
    }

    void UpdateAge(Train train)
    {
        bool clearsFast = !IsSuckedIn && MathF.Abs(train.CurrentSpeed) < StandingSpeed;
        age += Time.Delta * (clearsFast ? 2 : 1);
    }

    // Puffs cannot be transparent, so they shrink in the second half of their lifetime.
    void UpdateSize(float progress)
    {
        const float MinGrowth = .05f;
        const float GrowthPerSecond = 10;
        float growth = IsSuckedIn ? 1 : Math.Clamp(age * GrowthPerSecond, MinGrowth, 1);
        float shrinkage = Math.Clamp((1 - progress) * 2, 0, 1);
        transform.LocalScale = new(size * growth * shrinkage);
    }

    // Makes the puff rise behind the train. Near a station, it sinks and spreads over the train instead.
    void Trail(Vector3 funnelPosition, Train train, float progress)
    {
        const float CoverHeight = 1.5f;
        const float MinSmoothTime = .05f;
        const float MaxSmoothTime = 2;
        maxSpeed = Math.Clamp(train.CurrentSpeed / train.topSpeed, maxSpeed, 1);
        maxDistance = Math.Clamp((funnelPosition.X - startPos.X) / SettleDistance, maxDistance, 1);
        risenHeight += riseSpeed * Time.Delta;
        float cover = Math.Clamp(maxSpeed * maxDistance * train.SteamCover, 0, 1);
        var target = GetPositionInCloud(height: float.Lerp(RiseHeight, CoverHeight - startPos.Y, cover), spread: cover);
        float smoothTime = float.Lerp(MinSmoothTime, MaxSmoothTime, progress);
        transform.Position = Smooth.Damp(transform.Position, target, ref velocity, smoothTime);
    }

    // Keeps the puff in place until the funnel passes, and then sucks it in.
    void WaitForTrain(Vector3 funnelPosition, Train train)
    {
        const float CoverDepth = 1.35f;
        float distance = (funnelPosition.X - transform.Position.X) / (train.topSpeed * LookAheadSeconds);
        minDistance = MathF.Min(minDistance, distance);
        if (minDistance < SuctionDistance && train.CurrentSpeed < ReverseSpeed)
        {
            BeginSuction();
            return;
        }
        if (train.CurrentSpeed > ReverseSpeed) risenHeight += riseSpeed * Time.Delta;
        float cover = Math.Clamp(train.SteamCover, 0, 1);
        float remainingDistance = Math.Clamp(minDistance, 0, 1);
        float height = float.Lerp(RiseHeight, -CoverDepth * remainingDistance, cover);
        transform.Position = GetPositionInCloud(height, spread: Easing.Quadratic.Out(remainingDistance) * cover);
    }

    void BeginSuction()
    {
        motion = Motion.ReturningToFunnel;
        startPos = transform.Position;
        age = 0;
        lifeTime = SuckTime;
    }

    /// <summary>Returns the steam puff's position within a cloud above its starting point.</summary>
    /// <param name="height">Height of the cloud above the starting point, excluding the height that the puff has already risen, in
    /// units.</param>
    /// <param name="spread">Size of the cloud, from 0 for a narrow trail to 1 for a cloud that covers the train.</param>
    Vector3 GetPositionInCloud(float height, float spread) =>
        startPos.Add(y: height + risenHeight) + drift * float.Lerp(TrailSpread, CoverSpread, Math.Clamp(spread, 0, 1));
}
