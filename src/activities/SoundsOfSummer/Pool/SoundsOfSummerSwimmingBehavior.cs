using Mobbi.Effects;
using static Mobbi.Tottle.States.SwimmingAnimationStates;

namespace Mobbi.SoundsOfSummer;

/// <summary>Lets a guest swim wherever the pool is below it, and nowhere else. What it is now is found out anew in each frame.</summary>
public sealed class SoundsOfSummerSwimmingBehavior : Component
{
    const float PoolFloor = -.4f, Surroundings = .2f, DipSeconds = .6f, DipDepth = .6f, Rings = 24;

    // So deep it lies at rest, with its feet under water.
    const float Draught = .3f;

    /// <summary>Of the pool's surface.</summary>
    public float waterLevel = .06f;

    public WaterRipples waterRipple = null!;
    public Water water = null!;

    /// <summary>The pool is to the right of X.</summary>
    public Vector2 waterMinMax;

    MobbiTottle tottle = null!;
    Routine? enterWater;

    public bool IsSwimming { get; private set; }

    public bool IsOverWater => IsAbovePool && Transform.Position.Y < waterLevel + Surroundings;

    bool IsAbovePool => Transform.Position.X > waterMinMax.X && !tottle.IsAttached;

    // On its way it is carried through the air, and lands first.
    bool IsUnderWay => tottle.CurrentState is JumpingState or FigOnButtState;

    /// <summary>Splashes about, and its splash comes a little later.</summary>
    public void BasicSplash(float delay)
    {
        After(delay, JumpSplash);
        tottle.TrySetState(new SwimmingSplashState(new SwimmingIdleState()));
    }

    public void JumpSplash() => water.SplashAt(Transform.Position, 1);

    protected override void OnCreated() => tottle = this.The<MobbiTottle>();

    protected override void OnStarted() => ShowRings(false);

    protected override void OnUpdate()
    {
        tottle.groundLevel = IsAbovePool ? PoolFloor : 0;
        tottle.animator.SetBool(PoolMoves.IsOverWater, IsOverWater);
        bool swims = IsOverWater && !tottle.IsDragging && !IsUnderWay;
        if (swims != IsSwimming) SetIsSwimming(swims);
        // After a wave it would stand on the surface.
        else if (swims && tottle.CurrentState is IdleState and not SwimmingIdleState) tottle.TrySetState(new SwimmingIdleState());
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
            enterWater = Over(DipSeconds, share => Transform.Position = Transform.Position with
            {
                Y = waterLevel - Draught * share - DipDepth * MathF.Sin(share * MathF.PI),
            });
        }
        else tottle.animator.SetBool(SwimmingAnimationStates.IsSwimming, false);
    }

    void ShowRings(bool on)
    {
        waterRipple.SetState(on);
        waterRipple.SetParticleSystemEmission(on ? Rings : 0);
    }
}
