namespace Mobbi.FireRescue;

/// <summary>Fire station alarm bell. Each tap starts or stops the alarm. The bell shakes while the alarm is on.</summary>
sealed class WakeUpAlarmBell : AbstractTappable
{
    const float ShakeSeconds = 1.3f;
    const float TapCooldownSeconds = 2;

    /// <summary>Shaking part of the alarm bell.</summary>
    public Transform alarmModelTransform = null!;

    public void Shake() => alarmModelTransform.PunchRotation(new(0, 0, 10), ShakeSeconds);

    protected override void HandleTap()
    {
        WakeUpSceneController.Firehouse.ToggleAlarm();
        RunCoroutine(RingRepeatedly());
        IsTappable = false;
        After(TapCooldownSeconds, () => IsTappable = true);
    }

    IEnumerator<Wait> RingRepeatedly()
    {
        do
        {
            Shake();
            yield return Wait.Seconds(ShakeSeconds);
        }
        while (WakeUpSceneController.Firehouse.IsAlarmSounding);
    }
}
