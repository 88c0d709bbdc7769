namespace Mobbi.AnimalNurturing;

/// <summary>Every eight seconds, the brick that would help the pet gives a wobble, if it is in the room.</summary>
public sealed class BrickWobblerController : HouseComponent
{
    const float startDelay = .1f;
    const float repeatRate = 8;

    Wish? wish;
    HouseBrick? brick;

    /// <summary>The pet has a wish.</summary>
    public void Prompt(Wish wanted)
    {
        wish = wanted;
        LookAround();
    }

    /// <summary>The wish is gone.</summary>
    public void ForgetWish()
    {
        wish = null;
        brick = null;
    }

    /// <summary>In another room, another brick may help.</summary>
    public void LookAround() => brick = wish is { } wanted ? House.rooms.CurrentRoom?.BrickFor(wanted) : null;

    /// <summary>The pet is asleep: only the alarm clock ends that.</summary>
    public void PromptAlarm()
    {
        brick = FindAlarm();
        WobbleBrick();
    }

    /// <summary>It rings, and has done its duty.</summary>
    public void StopAlarmPrompt()
    {
        Shake(FindAlarm(), 12, 2.5f, vibrato: 30);
        brick = null;
    }

    protected override void OnStarted() => CallEvery(repeatRate, WobbleBrick, first: startDelay);

    void WobbleBrick() => Shake(brick, 5, 1, vibrato: 10);

    HouseBrick? FindAlarm() => House.rooms.CurrentRoom?.room_bricks.FirstOrDefault(static brick => brick is AlarmClockBrick_PETS);

    static void Shake(HouseBrick? brick, float degrees, float seconds, int vibrato)
    {
        if (brick is null) return;
        brick.Wobble(degrees, seconds, vibrato);
        Sound.PlayIfIdle(SFX.default_mobbi_prompt);
    }
}
