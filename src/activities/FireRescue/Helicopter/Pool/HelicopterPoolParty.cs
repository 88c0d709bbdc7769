namespace Mobbi.FireRescue;

/// <summary>Helicopter mission target: an empty pool that figures can swim in once the player has filled it with water.</summary>
public sealed class HelicopterPoolParty : HelicopterMissionTarget
{
    const string startPoolFillingID = "pool_filling_loop_start";
    const string stopPoolFillingID = "pool_filling_loop_stop";
    const string poolFillingSoundGroupID = "sfx_fr_water_filling_pool_loop";

    const float MinRippleScale = .28f;
    const float RippleSeconds = 8;

    static readonly int fillingTimeParameter = Animator.Hash("FillingTime");

    /// <summary>Animator of the pool's water level. The "FillingTime" parameter ranges from 0 (empty) to 1 (full).</summary>
    public Animator animator = null!;

    public SpriteRenderer waveSprite = null!;

    public Collider waterPondCollider = null!;

    Coroutine? filling;
    Coroutine? ripples;

    public override void HandleTimeout()
    {
        const int PromptSplashCount = 2;
        if (IsProgressComplete) return;
        for (int i = 0; i < PromptSplashCount; i++)
        {
            var position = PickPointInPool();
            After(GameRandom.Range(2, 3f), () => HelicopterSplashController.Instance.SplashAt(position, 1));
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        OnProgressComplete += StartRipples;
        SetRippleStrength(0);
        filling = RunCoroutine(UpdateFilling());
        if (IsProgressComplete) StartRipples();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        OnProgressComplete -= StartRipples;
        filling?.Stop();
        ripples?.Stop();
        if (Sound.IsPlaying(poolFillingSoundGroupID)) Sound.RaiseEvent(stopPoolFillingID, Transform);
    }

    Vector3 PickPointInPool()
    {
        // Usable shares of the pond. A splash at its edge would reach the ground beside it.
        const float UsableWidth = .8f;
        const float UsableDepth = .65f;
        var bounds = waterPondCollider.Bounds;
        var halfSize = (bounds.Max - bounds.Min) / 2;
        var centre = (bounds.Min + halfSize) with { Y = waterPondCollider.Transform.Position.Y };
        float x = GameRandom.Range(-UsableWidth, UsableWidth) * halfSize.X;
        float z = GameRandom.Range(-UsableDepth, UsableDepth) * halfSize.Z;
        return centre + new Vector3(x, 0, z);
    }

    void StartRipples() => Restart(ref ripples, AnimateRipples());

    void SetRippleStrength(float strength)
    {
        waveSprite.Transform.LocalScale = waveSprite.Transform.LocalScale with { Y = MinRippleScale + .1f * strength };
        waveSprite.Colour = waveSprite.Colour.With(a: strength);
    }

    IEnumerator<Wait> UpdateFilling()
    {
        while (true)
        {
            bool isFilling = HelicopterHighWaterController.Instance?.ActiveWaterTarget == this;
            if (isFilling != Sound.IsPlaying(poolFillingSoundGroupID))
                Sound.RaiseEvent(isFilling ? startPoolFillingID : stopPoolFillingID, Transform);
            animator.SetFloat(fillingTimeParameter, MissionProgress);
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> AnimateRipples()
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(3, 6));
            yield return Over(RippleSeconds, t => SetRippleStrength(MathF.Sin(MathF.PI * t)));
        }
    }
}
