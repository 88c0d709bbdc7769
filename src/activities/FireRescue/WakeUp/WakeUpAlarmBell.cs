namespace Mobbi.FireRescue;

/// <summary>Alarm bell of the fire station. A tap starts the alarm, and the next tap ends it. The bell shakes during the alarm.</summary>
sealed class WakeUpAlarmBell : AbstractTappable
{
    const float ShakeSeconds = 1.3f;
    const float TapCooldownSeconds = 2;

    /// <summary>Part of the alarm bell that shakes.</summary>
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
