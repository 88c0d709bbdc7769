namespace Mobbi.AmusementPark;

/// <summary>
/// Chimney of the train in the gear puzzle. It stretches and smokes more as the train gets faster, and whistles when the player taps the
/// train.
/// </summary>
sealed class GearPuzzle_Chimney : Component
{
    const string Whistle = "sfx_ap_train_whistle_one_shot";

    /// <summary>Duration of the chimney's animation after a tap on the train, in seconds.</summary>
    const float TapTime = .6f;

    /// <summary>Simulated train speed for the chimney's animation after a tap on the train. The train itself does not move.</summary>
    const float TapSpeed = 8;

    /// <summary>Time the chimney takes to return to its normal height, in seconds.</summary>
    const float RestTime = .3f;

    /// <summary>Smoke particle system with an emission rate per second.</summary>
    public ParticleSystem smokeParticleTime = null!;

    /// <summary>Smoke particle system with an emission rate per unit of distance that the train travels.</summary>
    public ParticleSystem smokeParticleDistance = null!;

    Coroutine? tapPuffs;
    Coroutine? scaleReset;
    ChimneySmoke smoke = null!;
    float chimneyScaleTime;
    float chimneyScaleValue;

    public bool IsWhistling => Sound.IsPlaying(Whistle);

    static GearsPuzzleController Game => GearsPuzzleController.Instance;

    protected override void OnCreated() => smoke = new(smokeParticleTime, smokeParticleDistance);

    /// <summary>Makes the chimney puff: stretches it and thickens its smoke. Called every frame while the train is driven.</summary>
    /// <param name="speed">Speed of the train.</param>
    public void AdvancePuffing(float speed)
    {
        ScaleChimney(speed);
        IncreaseSmokeParticles(speed);
    }

    void ScaleChimney(float speed)
    {
        const float PuffsPerDistance = .4f;
        const float MaxStretch = .2f;
        chimneyScaleTime += MathF.Abs(speed) * Time.Delta * PuffsPerDistance;
        chimneyScaleValue = MathF.Sin(MathF.PI * chimneyScaleTime);
        SetHeight(1 + MaxStretch * chimneyScaleValue);
    }

    void SetHeight(float scale) => Transform.LocalScale = new(1, scale, 1);

    void IncreaseSmokeParticles(float speed)
    {
        if (Game.IsActiveScene) smoke.Increase(speed);
    }

    /// <summary>Thins out the chimney's smoke. Called every frame while the train is visible.</summary>
    public void DecreaseSmokeParticles() => smoke.Decrease();

    public void StopSmokeParticles() => smoke.Stop();

    /// <summary>Makes the chimney puff and whistle. Called when the player taps the train.</summary>
    public void StartTapPuffs() => Restart(ref tapPuffs, ChimneyTapCoroutine());

    IEnumerator<Wait> ChimneyTapCoroutine()
    {
        // The chimney whistles each time it becomes tall, but not again before it has shrunk.
        const float WhistleStretch = .9f;
        bool canWhistle = true;
        yield return Over(TapTime, _ =>
        {
            ScaleChimney(TapSpeed);
            bool isTall = chimneyScaleValue >= WhistleStretch;
            if (isTall && canWhistle && !IsWhistling) Game.PlayAudio(GearsPuzzleController.AudioID.Train_Whistle);
            canWhistle = !isTall;
        });
        Transform.LocalScale = Vector3.One;
    }

    /// <summary>Animates the chimney back to its normal height.</summary>
    public void ResetChimneyScale()
    {
        float startHeight = Transform.LocalScale.Y;
        Over(ref scaleReset, RestTime, progress => SetHeight(float.Lerp(startHeight, 1, progress)), onComplete: () =>
        {
            chimneyScaleValue = 0;
            chimneyScaleTime = 0;
        });
    }

    /// <summary>Stops all animations of the chimney: the puffs after a tap on the train, and the return to its normal height.</summary>
    public void StopMoving()
    {
        scaleReset?.Stop();
        tapPuffs?.Stop();
    }
}
