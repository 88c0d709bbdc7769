using Mobbi.Effects;
using static Mobbi.Tottle.States.SwimmingAnimationStates;

namespace Mobbi.SoundsOfSummer;

/// <summary>Component that makes a guest of the pool party swim while the guest is above the pool.</summary>
public sealed class SoundsOfSummerSwimmingBehavior : Component
{
    /// <summary>Y coordinate of the pool's floor, which is the ground level for a guest in the pool.</summary>
    const float PoolFloorHeight = -.4f;

    /// <summary>Maximum height above the water at which a guest still counts as being in the water, in units.</summary>
    const float SurfaceMargin = .2f;

    /// <summary>Duration of the dip below the surface when a guest enters the water, in seconds.</summary>
    const float DipSeconds = .6f;

    /// <summary>Maximum additional depth of a guest who dips below the surface on entering the water, in units.</summary>
    const float DipDepth = .6f;
    const float RingsPerSecond = 24;

    /// <summary>Depth of a swimming guest's feet below the surface, in units.</summary>
    const float FloatDepth = .3f;

    /// <summary>Height of the pool's water surface, in units.</summary>
    public float waterLevel = .06f;

    public WaterRipples waterRipple = null!;
    public Water water = null!;

    /// <summary>X coordinates of the left edge (X) and the right edge (Y) of the pool.</summary>
    public Vector2 waterMinMax;

    MobbiTottle tottle = null!;
    Coroutine? enterWater;

    public bool IsSwimming { get; private set; }

    public bool IsOverWater => IsWithinPoolWalls && Transform.Position.Y < waterLevel + SurfaceMargin;

    SwimmerSpacing Spacing => field ??= new(this);

    bool IsWithinPoolWalls => Transform.Position.X > waterMinMax.X && !tottle.IsAttached;

    // Whether the guest is jumping or bouncing, and therefore cannot swim yet.
    bool IsInTransition => tottle.CurrentState is JumpingState or FigOnButtState;

    protected override void OnCreated() => tottle = this.Require<MobbiTottle>();

    protected override void OnStarted() => ShowRings(isShown: false);

    void ShowRings(bool isShown)
    {
        waterRipple.SetState(isShown);
        waterRipple.SetParticleSystemEmission(isShown ? RingsPerSecond : 0);
    }

    /// <summary>Makes the guest splash with both arms.</summary>
    /// <param name="delay">Delay before the water splashes, in seconds.</param>
    public void BasicSplash(float delay)
    {
        After(delay, JumpSplash);
        tottle.TrySetState(new SwimmingSplashState(new SwimmingIdleState()));
    }

    public void JumpSplash() => water.SplashAt(Transform.Position, magnitude: 1);

    protected override void OnUpdate()
    {
        tottle.groundLevel = IsWithinPoolWalls ? PoolFloorHeight : 0;
        tottle.animator.SetBool(PoolAnimators.IsOverWater, IsOverWater);
        bool isSwimming = IsOverWater && !tottle.IsDragging && !IsInTransition;
        if (isSwimming != IsSwimming) SetIsSwimming(isSwimming);
        else if (isSwimming) ResumeSwimmingAfterGesture();
        if (isSwimming) Spacing.KeepDistance();
    }

    // A gesture ends in the normal idle state, in which the guest would stand on the water.
    void ResumeSwimmingAfterGesture()
    {
        if (tottle.CurrentState is IdleState and not SwimmingIdleState) tottle.TrySetState(new SwimmingIdleState());
    }

    void SetIsSwimming(bool value)
    {
        IsSwimming = value;
        enterWater?.Stop();
        ShowRings(value);
        JumpSplash();
        if (value) DipAndSwim();
        else tottle.animator.SetBool(SwimmingAnimationStates.IsSwimming, false);
    }

    void DipAndSwim()
    {
        tottle.TrySetState(new SwimmingIdleState());
        enterWater = Over(DipSeconds, progress =>
        {
            float height = waterLevel - FloatDepth * progress - DipDepth * MathF.Sin(progress * MathF.PI);
            Transform.Position = Transform.Position with { Y = height };
        });
    }
}
