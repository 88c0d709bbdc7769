namespace Mobbi.FireRescue;

/// <summary>A pool that water fills. Full, it has ripples, and people swim in it.</summary>
public sealed class HelicopterPoolParty : HelicopterMissionTarget
{
    const string startPoolFillingID = "pool_filling_loop_start";
    const string stopPoolFillingID = "pool_filling_loop_stop";
    const string poolFillingSoundGroupID = "sfx_fr_water_filling_pool_loop";

    const float CalmRipple = .28f;
    const float RippleSeconds = 8;

    static readonly int fillingTime = Animator.Hash("FillingTime");

    /// <summary>Moves the water: "FillingTime" is 0 in an empty pool, and 1 in a full one.</summary>
    public Animator animator = null!;

    public SpriteRenderer waveSprite = null!;

    public Collider waterPondCollider = null!;

    Coroutine? filling;
    Coroutine? ripples;

    public override void HandleTimeout()
    {
        if (IsProgressComplete) return;
        var pond = waterPondCollider.Bounds;
        for (int i = 0; i < 2; i++)
        {
            var half = (pond.Max - pond.Min) / 2;
            var point = (pond.Min + half) with { Y = waterPondCollider.Transform.Position.Y };
            point += new Vector3(Chance.Range(-.8f, .8f) * half.X, 0, Chance.Range(-.65f, .65f) * half.Z);
            After(Chance.Range(2, 3f), () => HelicopterSplashController.Instance.SplashAt(point, 1));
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

    void StartRipples()
    {
        Restart(ref ripples, Ripple());
    }

    void ShowRipple(float progress)
    {
        waveSprite.Transform.LocalScale = waveSprite.Transform.LocalScale with { Y = CalmRipple + .1f * progress };
        waveSprite.Colour = waveSprite.Colour.With(a: progress);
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
            yield return Over(RippleSeconds, progress => ShowRipple(MathF.Sin(MathF.PI * progress)));
        }
    }
}
