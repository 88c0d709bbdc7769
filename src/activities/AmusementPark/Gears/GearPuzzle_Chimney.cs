namespace Mobbi.AmusementPark;

/// <summary>
/// The chimney of the train above the board. The faster the train is pushed, the more it stretches and smokes; at a tap it whistles.
/// </summary>
sealed class GearPuzzle_Chimney : Component
{
    const string Whistle = "sfx_ap_train_whistle_one_shot";

    const float TimeRateIncrease = 8;
    const float RateDecrease = 5;
    const float MaxTimeRate = 8;
    const float MinDistanceRate = 1.5f;
    const float MaxDistanceRate = 3;
    const float MinPuff = .3f;
    const float MaxPuff = .6f;
    const float PuffChange = 10;
    const float TapTime = .6f;
    const float TapSpeed = 8;
    const float RestTime = .3f;

    public ParticleSystem smokeParticleTime = null!;
    public ParticleSystem smokeParticleDistance = null!;

    Coroutine? blow;
    Coroutine? rest;
    float timeRate;
    float distanceRate;
    float puff = MinPuff;
    float chimneyScaleTime;
    float chimneyScaleValue;

    public bool IsWhistling => Sound.IsPlaying(Whistle);

    static GearsPuzzleController Game => GearsPuzzleController.Instance;

    /// <summary>For each frame in which the train is driven.</summary>
    public void PuffAt(float speed)
    {
        ScaleChimney(speed);
        IncreaseSmokeParticles(speed);
    }

    /// <summary>For each frame in which the train can be seen: it smokes less and less.</summary>
    public void DecreaseSmokeParticles()
    {
        float less = Time.Delta * RateDecrease;
        SetSmoke(Math.Clamp(timeRate - less, 0, MaxTimeRate), Math.Clamp(distanceRate - less, MinDistanceRate, MaxDistanceRate),
            puff - Time.Delta * PuffChange);
    }

    public void StopSmokeParticles() => SetSmoke(0, 0, puff);

    /// <summary>Somebody has tapped the train.</summary>
    public void ChimneyTapInteraction() => Restart(ref blow, ChimneyTapCoroutine());

    /// <summary>Has its own height again.</summary>
    public void ResetChimneyScale()
    {
        float height = Transform.LocalScale.Y;
        Over(ref rest, RestTime, progress => Transform.LocalScale = new(1, float.Lerp(height, 1, progress), 1),
            () => chimneyScaleTime = chimneyScaleValue = 0);
    }

    /// <summary>It neither blows nor comes to rest by itself any more.</summary>
    public void StopMoving()
    {
        rest?.Stop();
        blow?.Stop();
    }

    void ScaleChimney(float value)
    {
        chimneyScaleTime += MathF.Abs(value) * Time.Delta * .4f;
        chimneyScaleValue = MathF.Sin(MathF.PI * chimneyScaleTime);
        Transform.LocalScale = new(1, 1 + .2f * chimneyScaleValue, 1);
    }

    IEnumerator<Wait> ChimneyTapCoroutine()
    {
        bool isReady = true;
        yield return Over(TapTime, _ =>
        {
            ScaleChimney(TapSpeed);
            bool isHigh = chimneyScaleValue >= .9f;
            if (isHigh && isReady && !IsWhistling) Game.PlayAudio(GearsPuzzleController.AudioID.Train_Whistle);
            isReady = !isHigh;
        });
        Transform.LocalScale = Vector3.One;
    }

    void IncreaseSmokeParticles(float value)
    {
        if (!Game.IsActiveScene) return;
        float more = MathF.Abs(value) * Time.Delta * TimeRateIncrease;
        SetSmoke(Math.Clamp(timeRate + more, 0, MaxTimeRate), Math.Clamp(distanceRate + more, 0, MaxDistanceRate),
            puff + Time.Delta * PuffChange);
    }

    void SetSmoke(float overTime, float overDistance, float size)
    {
        timeRate = overTime;
        smokeParticleTime.Rate = overTime;
        distanceRate = overDistance;
        smokeParticleDistance.RateOverDistance = overDistance;
        puff = Math.Clamp(size, MinPuff, MaxPuff);
        smokeParticleDistance.SizeFactor = puff;
        smokeParticleTime.SizeFactor = puff;
    }
}
