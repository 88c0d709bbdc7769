namespace Mobbi.FireRescue;

/// <summary>Spins when a finger or water hits it.</summary>
abstract class WhoseHoseSpinnyTarget : Component, IWhoseHoseWinningTarget, IHitByWaterHandler
{
    // Degrees a second, and the share of it that is left after a frame.
    const float Tapped = 500;
    const float SprayedSpeed = 1000;
    const float SpinRetention = .95f;

    /// <summary>Degrees a second.</summary>
    protected float rotationSpeed;

    MobbiTouchInput touchInput = null!;
    Quaternion originalRotation;

    Transform IWhoseHoseWinningTarget.transform => Transform;

    SceneObject IWhoseHoseWinningTarget.gameObject => Object;

    protected static WhoseHoseSceneController Game => WhoseHoseSceneController.Instance!;

    public virtual void Init()
    {
        rotationSpeed = 0;
        Transform.Rotation = originalRotation;
    }

    public virtual void HandleHitByWater() => rotationSpeed = SprayedSpeed;

    protected override void OnCreated()
    {
        originalRotation = Transform.Rotation;
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.IsDraggable = false;
        touchInput.OnPlainTouch += HandleTouch;
    }

    protected override void OnDestroyed() => touchInput.OnPlainTouch -= HandleTouch;

    protected override void OnUpdate()
    {
        if (!Game.IsActiveScene || rotationSpeed == 0) return;
        Transform.LocalRotation = Transform.LocalRotation * Angle.Euler(0, rotationSpeed * Time.Delta, 0);
        // A frame more or less makes no difference to a spinning top.
        rotationSpeed = rotationSpeed < 1 ? 0 : rotationSpeed * SpinRetention;
    }

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap) return;
        rotationSpeed += Tapped;
        Sound.Restart("sfx_flag_spin", Transform);
    }
}
