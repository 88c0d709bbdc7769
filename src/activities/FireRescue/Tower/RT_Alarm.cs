namespace Mobbi.FireRescue;

/// <summary>Siren on the training tower. Flashes and wails for a few seconds when tapped.</summary>
sealed class RT_Alarm : Component
{
    const float Seconds = 3;

    public ParticleSystem alarmParticles = null!;

    MobbiTouchInput touchInput = null!;
    Coroutine? end;

    public void TriggerAlarm()
    {
        alarmParticles.Play();
        Sound.RaiseEvent("rescue_training_timeout", Transform);
        After(ref end, Seconds, () => alarmParticles.Stop());
    }

    protected override void OnCreated()
    {
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.IsDraggable = false;
        touchInput.OnTouchOrLenientTap += HandleTouch;
    }

    protected override void OnDestroyed() => touchInput.OnTouchOrLenientTap -= HandleTouch;

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.Tap) TriggerAlarm();
    }
}
