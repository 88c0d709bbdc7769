using Mobbi.Effects;
using static Mobbi.Tottle.States.SwimmingAnimationStates;

namespace Mobbi.SoundsOfSummer;

/// <summary>Makes a guest of the pool party swim while in the pool.</summary>
public sealed class SoundsOfSummerSwimmingBehavior : Component
{
    /// <summary>Y coordinate of the pool floor. Serves as the ground level for guests in the pool.</summary>
    const float PoolFloorHeight = -.4f;

    /// <summary>Maximum height above the water surface for a guest to count as in the water, in units.</summary>
    const float SurfaceMargin = .2f;

    /// <summary>Duration of a guest's dip below the surface on entering the water, in seconds.</summary>
    const float DipSeconds = .6f;

    /// <summary>Additional depth at the lowest point of a guest's dip on entering the water, in units.</summary>
    const float DipDepth = .6f;
    const float RingsPerSecond = 24;

    /// <summary>Depth of a swimming guest's feet below the water surface, in units.</summary>
    const float FloatDepth = .3f;

    /// <summary>Y coordinate of the pool's water surface.</summary>
    public float waterLevel = .06f;

    public WaterRipples waterRipple = null!;
    public Water water = null!;

    /// <summary>X coordinates of the pool's left edge (X) and right edge (Y).</summary>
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

    /// <summary>Makes the guest splash the water with both arms.</summary>
    /// <param name="delay">Delay before the splash effect, in seconds.</param>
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
        // Before the splash, so that a guest dropped next to the edge splashes the water and not the edge.
        if (isSwimming) Spacing.KeepDistance();
        if (isSwimming != IsSwimming) SetIsSwimming(isSwimming);
        else if (isSwimming) ResumeSwimmingAfterGesture();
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
