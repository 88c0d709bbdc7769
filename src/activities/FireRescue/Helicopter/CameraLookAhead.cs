using State = Mobbi.FireRescue.HelicopterController.HelicopterStateID;

namespace Mobbi.FireRescue;

/// <summary>Camera offset from the helicopter in the direction of flight, which builds up gradually.</summary>
sealed class CameraLookAhead
{
    /// <summary>Maximum horizontal offset, in units.</summary>
    const float LookAheadX = 1.8f;

    /// <summary>Maximum vertical offset, in units.</summary>
    const float LookAheadY = 3.5f;

    /// <summary>Build-up speed of the offset, in units per second.</summary>
    const float LookAheadSpeed = .5f;

    /// <summary>Upward camera offset while the helicopter flies a loop, in units.</summary>
    const float LoopHeight = 1.5f;

    Vector3 pointerDirectionOffset;
    float offsetXAmount;
    float offsetYAmount;
    float targetXOffset;
    float targetYOffset;

    public Vector3 Offset => pointerDirectionOffset;

    static HelicopterController Helicopter => HelicopterController.Instance!;

    static bool IsFollowingFlight => (Helicopter.HelicopterState == State.Flying || Helicopter.IsTapCameraActive)
        && !HelicopterHighSceneController.Instance!.IsAtEvent();

    public void Update()
    {
        offsetXAmount = offsetXAmount.MoveToward(targetXOffset, LookAheadSpeed * Time.Delta);
        offsetYAmount = offsetYAmount.MoveToward(targetYOffset, LookAheadSpeed * Time.Delta);
        if (Helicopter.HelicopterState == State.Aerobatic) pointerDirectionOffset = new(0, LoopHeight, 0);
        else if (IsFollowingFlight) LookAhead();
        else Return();
    }

    void LookAhead()
    {
        var target = Helicopter.PositionTarget;
        target.Y = Math.Clamp(target.Y, Helicopter.MinHeight, Helicopter.MaxHeight);
        var direction = (target - Helicopter.Transform.Position).Normalized();
        pointerDirectionOffset = new(direction.X * offsetXAmount, direction.Y * offsetYAmount, direction.Z);
        targetXOffset = LookAheadX;
        targetYOffset = LookAheadY;
    }

    void Return()
    {
        targetXOffset = 0;
        targetYOffset = 0;
        pointerDirectionOffset = Blend.Lerp(pointerDirectionOffset, default, Time.Delta);
    }
}
