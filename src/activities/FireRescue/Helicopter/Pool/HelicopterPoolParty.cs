namespace Mobbi.FireRescue;

/// <summary>Mission target that is an empty pool. When it has been filled with water, figures can swim in it.</summary>
public sealed class HelicopterPoolParty : HelicopterMissionTarget
{
    const string startPoolFillingID = "pool_filling_loop_start";
    const string stopPoolFillingID = "pool_filling_loop_stop";
    const string poolFillingSoundGroupID = "sfx_fr_water_filling_pool_loop";

    const float MinRippleScale = .28f;
    const float RippleSeconds = 8;

    static readonly int fillingTime = Animator.Hash("FillingTime");

    /// <summary>Animator of the water level. The parameter "FillingTime" is 0 for an empty pool and 1 for a full pool.</summary>
    public Animator animator = null!;

    public SpriteRenderer waveSprite = null!;

    public Collider waterPondCollider = null!;

    Coroutine? filling;
    Coroutine? ripples;

    public override void HandleTimeout()
    {
        if (IsProgressComplete) return;
        var bounds = waterPondCollider.Bounds;
        var halfSize = (bounds.Max - bounds.Min) / 2;
        var centre = (bounds.Min + halfSize) with { Y = waterPondCollider.Transform.Position.Y };
        for (int i = 0; i < 2; i++)
        {
            var position = centre + new Vector3(Chance.Range(-.8f, .8f) * halfSize.X, 0, Chance.Range(-.65f, .65f) * halfSize.Z);
            After(Chance.Range(2, 3f), () => HelicopterSplashController.Instance.SplashAt(position, 1));
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        OnProgressComplete += StartRipples;
        ShowRipple(0);
        filling = Run(Fill());
        if (IsProgressComplete) StartRipples();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        OnProgressComplete -= StartRipples;
        filling?.Stop();
        ripples?.Stop();
        if (Sound.IsPlaying(poolFillingSoundGroupID)) Sound.Fire(stopPoolFillingID, Transform);
    }

    void StartRipples() => Restart(ref ripples, Ripple());

    void ShowRipple(float amount)
    {
        waveSprite.Transform.LocalScale = waveSprite.Transform.LocalScale with { Y = MinRippleScale + .1f * amount };
        waveSprite.Colour = waveSprite.Colour.With(a: amount);
    }

    IEnumerator<Wait> Fill()
    {
        while (true)
        {
            bool isFilling = HelicopterHighWaterController.Instance?.ActiveWaterTarget == this;
            if (isFilling != Sound.IsPlaying(poolFillingSoundGroupID))
                Sound.Fire(isFilling ? startPoolFillingID : stopPoolFillingID, Transform);
            animator.SetFloat(fillingTime, MissionProgress);
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> Ripple()
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(3, 6));
            yield return Over(RippleSeconds, t => ShowRipple(MathF.Sin(MathF.PI * t)));
        }
    }
}
