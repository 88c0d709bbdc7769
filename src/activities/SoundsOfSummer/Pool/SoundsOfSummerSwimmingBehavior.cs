using Mobbi.Effects;
using static Mobbi.Tottle.States.SwimmingAnimationStates;

namespace Mobbi.SoundsOfSummer;

/// <summary>Lets a guest swim wherever the pool is below it, and nowhere else. What it is now is found out anew in each frame.</summary>
public sealed class SoundsOfSummerSwimmingBehavior : Component
{
    const float PoolFloorHeight = -.4f;
    const float SurfaceMargin = .2f;
    const float DipSeconds = .6f;
    const float DipDepth = .6f;
    const float RingsPerSecond = 24;

    // How deep it lies at rest, with its feet under water.
    const float FloatDepth = .3f;

    // The distance at which nobody hides another, the share of what is missing to it that they drift each second, and how far they stay
    // off the edges.
    const float MinSpacing = 1.4f;
    const float Drift = 2;
    const float ScreenMargin = .8f;

    /// <summary>Of the pool's surface.</summary>
    public float waterLevel = .06f;

    public WaterRipples waterRipple = null!;
    public Water water = null!;

    /// <summary>The pool is to the right of X.</summary>
    public Vector2 waterMinMax;

    MobbiTottle tottle = null!;
    Coroutine? enterWater;

    public bool IsSwimming { get; private set; }

    public bool IsOverWater => IsAbovePool && Transform.Position.Y < waterLevel + SurfaceMargin;

    bool IsAbovePool => Transform.Position.X > waterMinMax.X && !tottle.IsAttached;

    // On its way it is carried through the air, and lands first.
    bool IsInTransition => tottle.CurrentState is JumpingState or FigOnButtState;

    /// <summary>Splashes about, and its splash comes a little later.</summary>
    public void BasicSplash(float delay)
    {
        After(delay, JumpSplash);
        tottle.TrySetState(new SwimmingSplashState(new SwimmingIdleState()));
    }

    public void JumpSplash() => water.SplashAt(Transform.Position, 1);

    protected override void OnCreated() => tottle = this.Require<MobbiTottle>();

    protected override void OnStarted() => ShowRings(false);

    protected override void OnUpdate()
    {
        tottle.groundLevel = IsAbovePool ? PoolFloorHeight : 0;
        tottle.animator.SetBool(PoolMoves.IsOverWater, IsOverWater);
        bool swims = IsOverWater && !tottle.IsDragging && !IsInTransition;
        if (swims != IsSwimming) SetIsSwimming(swims);
        // After a wave it would stand on the surface.
        else if (swims && tottle.CurrentState is IdleState and not SwimmingIdleState) tottle.TrySetState(new SwimmingIdleState());
        if (swims) DriftApart();
    }

    // Two who were put into the same spot would melt into one.
    void DriftApart()
    {
        var guests = SceneController_SUNS.Instance.tottles;
        int own = guests.FindIndex(guest => guest.Swimming == this);
        float push = 0;
        for (int i = 0; i < guests.Count; i++)
        {
            if (i == own || !guests[i].Swimming.IsSwimming) continue;
            float way = Transform.Position.X - guests[i].Transform.Position.X;
            float missing = MathF.Max(MinSpacing - MathF.Abs(way), 0);
            push += way > 0 || way == 0 && i < own ? missing : -missing;
        }
        // A narrower window may have left it outside.
        var position = Transform.Position.Add(x: push * Drift * Time.Delta);
        position = position.MoveToward(Camera.For(this).ClampToView(position, ScreenMargin), 2 * Drift * Time.Delta);
        Transform.Position = position with { X = MathF.Max(position.X, waterMinMax.X + ScreenMargin) };
    }

    void SetIsSwimming(bool value)
    {
        IsSwimming = value;
        enterWater?.Stop();
        ShowRings(value);
        JumpSplash();
        if (value)
        {
            tottle.TrySetState(new SwimmingIdleState());
            enterWater = Over(DipSeconds, progress => Transform.Position = Transform.Position with
            {
                Y = waterLevel - FloatDepth * progress - DipDepth * MathF.Sin(progress * MathF.PI),
            });
        }
        else tottle.animator.SetBool(SwimmingAnimationStates.IsSwimming, false);
    }

    void ShowRings(bool on)
    {
        waterRipple.SetState(on);
        waterRipple.SetParticleSystemEmission(on ? RingsPerSecond : 0);
    }
}
