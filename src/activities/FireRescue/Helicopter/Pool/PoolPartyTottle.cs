namespace Mobbi.FireRescue;

/// <summary>Pool guest. Swims when dropped into the full pool, and jumps back out of an empty one.</summary>
public class PoolPartyTottle : HelicopterSceneTottle, ITriggerEnter, ITriggerStay
{
    /// <summary>Local x position of the pool's deep end on the mission site.</summary>
    const float DeepEndX = -4.05f;

    /// <summary>Local x position of the pool's shallow end on the mission site.</summary>
    const float ShallowEndX = -1;

    // Height of the pool's floor at the deep end, in units.
    const float DeepFloorY = -.75f;

    // Difference in height between the pool's floor at the shallow end and at the deep end, in units.
    const float FloorRise = .65f;

    // X coordinate at which the front left corner of the pool is cut off.
    const float CornerX = -3;
    const float CornerZ = -3;

    public static readonly int isSwimmingID = Animator.Hash("IsSwimming");

    public HelicopterPoolParty helicopterPoolParty = null!;
    public PoolPartyShadow shadow = null!;

    /// <summary>Trigger collider at the water surface of the full pool.</summary>
    public Transform waterLevel = null!;

    /// <summary>Whether the guest is inside the pool, even if the pool is empty.</summary>
    public bool IsInWater => Transform.LocalPosition.X is >= DeepEndX and <= ShallowEndX;

    public bool IsSwimming => animator.GetBool(isSwimmingID);

    public override bool CanEnterState(ITottleState? state) => state is SwimmingStates.SwimmingIdleState || base.CanEnterState(state);

    public override void HandleHitByWater()
    {
        if (IsSwimming) hitCounter = LaughNext;
        base.HandleHitByWater();
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Transform == waterLevel) HelicopterSplashController.Instance.SplashAt(Transform.Position.Add(y: -.05f), 1);
    }

    void ITriggerStay.OnTriggerStay(Collider other)
    {
        if (other.Transform != waterLevel || !helicopterPoolParty.IsProgressComplete) return;
        if (IsSwimming || IsDragging || !IsInWater) return;
        Transform.Position = Transform.Position with { Y = waterLevel.Position.Y };
        PushExpression(HumanExpression.Laughing2, duration: 1.5f, overwritePreviousExpressions: true);
        TrySetState(new SwimmingStates.SwimmingIdleState());
        Transform.RotateTo(FacingCamera, seconds: .3f);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        ClampToPool();
        UpdateGroundLevel();
        float heightAboveWater = Transform.Position.Y - waterLevel.Position.Y;
        UpdateShadow(heightAboveWater);
        bool isInEmptyPool = !helicopterPoolParty.IsProgressComplete && heightAboveWater < -.1f;
        if (isInEmptyPool) JumpToStart();
    }

    void UpdateGroundLevel()
    {
        float x = Transform.LocalPosition.X;
        groundLevel = IsInWater ? DeepFloorY + FloorRise * (x - DeepEndX) / (ShallowEndX - DeepEndX) : 0;
        // Corrects the height of a guest who was dropped by a quick drag, and is still at the height of the previous position.
        if (IsIdle) Transform.Position = Transform.Position with { Y = groundLevel };
    }

    // Updates the size of the guest's shadow, which disappears under water.
    void UpdateShadow(float heightAboveWater)
    {
        if (heightAboveWater > 0) shadow.Object.IsActive = true;
        else if (IsInWater && helicopterPoolParty.IsProgressComplete) shadow.Object.IsActive = false;
        shadow.SetYPosition(groundLevel);
    }

    void ClampToPool()
    {
        var position = Transform.LocalPosition;
        float min = position.Z < CornerZ && position.X < CornerX ? CornerX : DeepEndX;
        if (position.X < min) Transform.LocalPosition = position with { X = min };
    }
}
