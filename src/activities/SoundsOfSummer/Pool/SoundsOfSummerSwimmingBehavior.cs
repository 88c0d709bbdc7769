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

    /// <summary>
    /// Minimum horizontal distance between two swimming guests, in units. At a smaller distance, they overlap on the screen.
    /// </summary>
    const float MinSpacing = 1.4f;

    /// <summary>Speed at which two overlapping swimming guests drift apart, in units per second for each unit of overlap.</summary>
    const float DriftRate = 2;

    /// <summary>Minimum distance of swimming guests from the edges of the screen and the pool, in units.</summary>
    const float EdgeMargin = .8f;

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

    bool IsWithinPoolWalls => Transform.Position.X > waterMinMax.X && !tottle.IsAttached;

    // Whether the guest is jumping or bouncing, and therefore cannot swim yet.
    bool IsInTransition => tottle.CurrentState is JumpingState or FigOnButtState;

    /// <summary>Makes the guest splash with both arms.</summary>
    /// <param name="delay">Delay before the water splashes, in seconds.</param>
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
        tottle.groundLevel = IsWithinPoolWalls ? PoolFloorHeight : 0;
        tottle.animator.SetBool(PoolAnimators.IsOverWater, IsOverWater);
        bool isSwimming = IsOverWater && !tottle.IsDragging && !IsInTransition;
        if (isSwimming != IsSwimming) SetIsSwimming(isSwimming);
        // A gesture ends in the normal idle state, in which the guest would stand on the water.
        else if (isSwimming && tottle.CurrentState is IdleState and not SwimmingIdleState) tottle.TrySetState(new SwimmingIdleState());
        if (isSwimming) KeepDistanceFromSwimmers();
    }

    // Moves overlapping swimming guests apart, and keeps the guest on the screen when the window gets narrower.
    void KeepDistanceFromSwimmers()
    {
        var position = Transform.Position.Add(x: GetPushFromSwimmers() * DriftRate * Time.Delta);
        var visiblePosition = Camera.GetCameraOf(this).ClampToView(position, EdgeMargin);
        position = position.MoveToward(visiblePosition, 2 * DriftRate * Time.Delta);
        Transform.Position = position with { X = MathF.Max(position.X, waterMinMax.X + EdgeMargin) };
    }

    /// <summary>Returns the total overlap with other swimming guests, in units. Positive values push this guest to the right.</summary>
    float GetPushFromSwimmers()
    {
        var guests = SceneController_SUNS.Instance.tottles;
        int ownIndex = guests.FindIndex(guest => guest.Swimming == this);
        float push = 0;
        for (int i = 0; i < guests.Count; i++)
            if (i != ownIndex && guests[i].Swimming.IsSwimming) push += GetPushFrom(guests[i], isBefore: i < ownIndex);
        return push;
    }

    // Returns the overlap with another guest. Positive if this guest moves to the right. At equal positions, the later guest in the list
    // moves to the right.
    float GetPushFrom(Tottle_SUNS guest, bool isBefore)
    {
        float offset = Transform.Position.X - guest.Transform.Position.X;
        float overlap = MathF.Max(MinSpacing - MathF.Abs(offset), 0);
        bool isTie = offset == 0;
        bool movesRight = offset > 0 || isTie && isBefore;
        return movesRight ? overlap : -overlap;
    }

    void SetIsSwimming(bool value)
    {
        IsSwimming = value;
        enterWater?.Stop();
        ShowRings(value);
        JumpSplash();
        if (!value)
        {
            tottle.animator.SetBool(SwimmingAnimationStates.IsSwimming, false);
            return;
        }
        tottle.TrySetState(new SwimmingIdleState());
        enterWater = Over(DipSeconds, progress =>
        {
            float height = waterLevel - FloatDepth * progress - DipDepth * MathF.Sin(progress * MathF.PI);
            Transform.Position = Transform.Position with { Y = height };
        });
    }

    void ShowRings(bool isShown)
    {
        waterRipple.SetState(isShown);
        waterRipple.SetParticleSystemEmission(isShown ? RingsPerSecond : 0);
    }
}
