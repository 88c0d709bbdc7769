using Mobbi.Tottle.States;

namespace Mobbi.FireRescue;

/// <summary>A guest at the pool. Dropped in, it swims if there is water, and else jumps out again.</summary>
public class PoolPartyTottle : HelicopterSceneTottle, ITriggerEnter, ITriggerStay
{
    // The pool, as seen from the site: its deep end is on the left.
    const float DeepEnd = -4.05f;
    const float ShallowEnd = -1;
    const float DeepFloor = -.75f;
    const float FloorRise = .65f;

    // Its front corner is cut off.
    const float CornerX = -3;
    const float CornerZ = -3;

    public static readonly int isSwimmingID = Animator.Hash("IsSwimming");

    public HelicopterPoolParty helicopterPoolParty = null!;
    public PoolPartyShadow shadow = null!;

    /// <summary>The surface of the full pool.</summary>
    public Transform waterLevel = null!;

    public bool IsInWater => Transform.LocalPosition.X is >= DeepEnd and <= ShallowEnd;

    public bool IsSwimming => animator.GetBool(isSwimmingID);

    public override bool CanEnterState(ITottleState? state) => state is SwimmingStates.SwimmingIdleState || base.CanEnterState(state);

    public override void HandleHitByWater()
    {
        if (IsSwimming) hitCounter = 0;
        base.HandleHitByWater();
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Transform == waterLevel) HelicopterSplashController.Instance.SplashAt(Transform.Position.Add(y: -.05f), 1);
    }

    void ITriggerStay.OnTriggerStay(Collider other)
    {
        if (other.Transform != waterLevel || IsSwimming || IsDragging || !IsInWater || !helicopterPoolParty.IsProgressComplete) return;
        Transform.Position = Transform.Position with { Y = waterLevel.Position.Y };
        PushExpression(HumanExpression.Laughing2, 1.5f, true);
        TrySetState(new SwimmingStates.SwimmingIdleState());
        Transform.RotateTo(FacingCamera, .3f);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        StayInside();
        float x = Transform.LocalPosition.X;
        groundLevel = IsInWater ? DeepFloor + FloorRise * (x - DeepEnd) / (ShallowEnd - DeepEnd) : 0;
        // A quick finger leaves them at the height of where they were a moment ago.
        if (IsIdle) Transform.Position = Transform.Position with { Y = groundLevel };
        float aboveWater = Transform.Position.Y - waterLevel.Position.Y;
        if (aboveWater > 0) shadow.Object.IsActive = true;
        else if (IsInWater && helicopterPoolParty.IsProgressComplete) shadow.Object.IsActive = false;
        shadow.SetYPosition(groundLevel);
        if (!helicopterPoolParty.IsProgressComplete && aboveWater < -.1f) JumpBack();
    }

    void StayInside()
    {
        var position = Transform.LocalPosition;
        float min = position.Z < CornerZ && position.X < CornerX ? CornerX : DeepEnd;
        if (position.X < min) Transform.LocalPosition = position with { X = min };
    }
}
