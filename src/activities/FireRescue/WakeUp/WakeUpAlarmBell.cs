namespace Mobbi.FireRescue;

/// <summary>Sounds the alarm, and the all-clear at the next tap.</summary>
sealed class WakeUpAlarmBell : AbstractTappable
{
    const float ShakeSeconds = 1.3f, RestSeconds = 2;

    /// <summary>What shakes.</summary>
    public Transform alarmModelTransform = null!;

    public void Shake()
    {
        Glides.Finish(alarmModelTransform);
        alarmModelTransform.PunchTurn(new(0, 0, 10), ShakeSeconds);
    }

    protected override void HandleTap()
    {
        WakeUpSceneController.Firehouse.ToggleAlarm();
        Shake();
        IsTappable = false;
        Run(Utils.DoAfter(RestSeconds, () => IsTappable = true));
    }
}
