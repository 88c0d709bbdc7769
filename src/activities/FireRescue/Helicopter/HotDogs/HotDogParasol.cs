using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>
/// Parasol of the hot-dog stand. Spins when touched or sprayed. Water that hits it also counts towards the stand's mission progress.
/// </summary>
public sealed class HotDogParasol : RelatedMissionTarget, IHitByWaterHandler
{
    const float SpinSeconds = 1.5f;

    // Rotation of the parasol per frame at a speed of 1, in degrees.
    const float SpinDegrees = 14;

    const float MaxSpinSpeed = 25;
    const float TapSpinSpeed = -1;
    const float SpinPerFlickSpeed = -.01f;

    public Transform parasol = null!;

    MobbiTouchInput touchInput = null!;
    Coroutine? spin;
    bool isLongPress;
    Flick flick;

    bool IsSpinning => spin is { IsRunning: true };

    public void SpinParasol()
    {
        Spin(TapSpinSpeed);
        HelicopterHighSceneController.Instance.ResetTimeout();
    }

    public void HandleHitByWater()
    {
        if (!IsSpinning) SpinParasol();
    }

    protected override void OnCreated()
    {
        touchInput = this.Require<MobbiTouchInput>();
        touchInput.OnTouch += HandleTouch;
    }

    // Resets a long press that was interrupted when the mission site was deactivated.
    protected override void OnEnabled() => isLongPress = false;

    protected override void OnDestroyed() => touchInput.OnTouch -= HandleTouch;

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        switch (type)
        {
            case MobbiTouchInputType.Tap: SpinParasol(); break;

            case MobbiTouchInputType.DragUpdate: parasol.Rotate(y: -flick.Track(pointer!)); break;

            case MobbiTouchInputType.DragEnd: Spin(Math.Clamp(SpinPerFlickSpeed * flick.Speed, -MaxSpinSpeed, MaxSpinSpeed)); break;

            case MobbiTouchInputType.LongPressBegin:
                isLongPress = true;
                SpinParasol();
                break;

            case MobbiTouchInputType.LongPressEnd: isLongPress = false; break;
        }
    }

    void Spin(float speed) => Restart(ref spin, SpinCoroutine(speed));

    IEnumerator<Wait> SpinCoroutine(float speed)
    {
        Sound.RaiseEvent(AudioId.UmbrellaOnTap, Transform);
        for (float time = 0; time <= SpinSeconds || isLongPress; time += Time.Delta)
        {
            float slowdown = 1 - MathF.Min(time / SpinSeconds, 1);
            parasol.Rotate(y: SpinDegrees * speed * slowdown);
            yield return Wait.NextFrame;
        }
    }
}
