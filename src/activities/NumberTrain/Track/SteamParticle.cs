namespace Mobbi.NumberTrain;

/// <summary>
/// One puff of steam. Before a station it sinks and spreads over the train; behind the viewer's back nobody looks for it.
/// </summary>
sealed class SteamParticle(SceneObject puff)
{
    /// <summary>Units behind the funnel at which a puff has found its place, and of a train that backs up, seconds ahead of it.⧉2</summary>
    const float SettleDistance = 1.8f;
    const float LookAheadSeconds = 1.2f;

    const float SuckTime = .15f;

    /// <summary>How much larger a puff is that has to hide something.</summary>
    const float CoverScale = 2;

    /// <summary>Units a second. Round a train that is slower, steam clears twice as fast.</summary>
    const float StandingSpeed = 1;

    readonly Transform transform = puff.Transform;
    Vector3 startPos;
    Vector3 speed;
    Vector3 drift;
    float time;
    float lifeTime;
    float size;
    float riseSpeed;
    float rise;
    float maxSpeed;
    float maxDistance;
    float minDistance;
    bool isReversing;
    bool isSucked;

    public bool IsFlying => puff.IsActive;

    public void Hide() => puff.IsActive = false;

    public void LoopTeleportBy(float distance)
    {
        startPos.X += distance;
        transform.Position = transform.Position.Add(x: distance);
    }

    public void Spawn(Vector3 puffer, Train train, float lifeTime, float scale)
    {
        isReversing = train.CurrentSpeed < -.2f * train.topSpeed;
        startPos = puffer.Add(x: train.CurrentSpeed * (isReversing ? LookAheadSeconds : Time.Delta));
        size = scale * (train.SteamCover > .5f ? CoverScale : 1);
        this.lifeTime = lifeTime;
        drift = Chance.InSphere() with { Z = 0 };
        riseSpeed = Chance.Range(.5f, 1.1f);
        time = 0;
        rise = 0;
        maxSpeed = 0;
        maxDistance = 0;
        minDistance = float.PositiveInfinity;
        speed = default;
        isSucked = false;
        transform.Position = startPos;
        transform.LocalScale = new(.01f);
        puff.IsActive = true;
    }

    public void Step(Vector3 puffer, Train train)
    {
        float progress = time / lifeTime;
        if (progress >= 1)
        {
            Hide();
            return;
        }
        if (isSucked) ReturnToFunnel(puffer);
        else if (isReversing) WaitForTrain(puffer, train);
        else TrailBehind(puffer, train);
        time += Time.Delta * (!isSucked && MathF.Abs(train.CurrentSpeed) < StandingSpeed ? 2 : 1);
        // It grows at once. Solid as it is, it cannot fade, but shrinks as it rises.
        transform.LocalScale = new(size * (isSucked ? 1 : Math.Clamp(time * 10, .05f, 1)) * Math.Clamp((1 - progress) * 2, 0, 1));
    }

    void TrailBehind(Vector3 puffer, Train train)
    {
        maxSpeed = Math.Clamp(train.CurrentSpeed / train.topSpeed, maxSpeed, 1);
        maxDistance = Math.Clamp((puffer.X - startPos.X) / SettleDistance, maxDistance, 1);
        rise += riseSpeed * Time.Delta;
        float cover = Math.Clamp(maxSpeed * maxDistance * train.SteamCover, 0, 1);
        float spread = float.Lerp(.5f, 1.75f, cover);
        Vector3 target = new(startPos.X + drift.X * spread, rise + float.Lerp(startPos.Y + 2, 1.5f, cover) + drift.Y * spread, startPos.Z);
        transform.Position = Smooth.Damp(transform.Position, target, ref speed, .05f + 1.95f * Math.Clamp(time / lifeTime, 0, 1));
    }

    // The funnel will come by, and take it in.
    void WaitForTrain(Vector3 puffer, Train train)
    {
        minDistance = MathF.Min(minDistance, (puffer.X - transform.Position.X) / (train.topSpeed * LookAheadSeconds));
        if (minDistance < .1f && train.CurrentSpeed < -2)
        {
            isSucked = true;
            startPos = transform.Position;
            time = 0;
            lifeTime = SuckTime;
            return;
        }
        if (train.CurrentSpeed > -2) rise += riseSpeed * Time.Delta;
        float cover = Math.Clamp(train.SteamCover, 0, 1);
        float spread = float.Lerp(.5f, 1.75f, Math.Clamp(Easing.Quadratic.Out(Math.Clamp(minDistance, 0, 1)) * cover, 0, 1));
        float up = float.Lerp(2, -1.35f * Math.Clamp(minDistance, 0, 1), cover);
        transform.Position = startPos + new Vector3(drift.X * spread, up + rise + drift.Y * spread, 0);
    }

    void ReturnToFunnel(Vector3 puffer) => transform.Position = Vector3.Lerp(startPos, puffer.Add(y: .2f), time / lifeTime);
}
