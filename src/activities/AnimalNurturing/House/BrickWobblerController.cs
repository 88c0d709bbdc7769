namespace Mobbi.AnimalNurturing;

/// <summary>
/// Idle prompt in the pet's house. Every few seconds, it wobbles the brick that grants the pet's current wish, if the brick is in the
/// current room.
/// </summary>
public sealed class BrickWobblerController : HouseComponent
{
    const float startDelay = .1f;
    const float repeatRate = 8;

    Wish? wish;
    HouseBrick? promptedBrick;

    /// <summary>Starts the idle prompt for a new wish of the pet: wobbles the brick that grants the wish every few seconds.</summary>
    public void PromptFor(Wish newWish)
    {
        wish = newWish;
        ChoosePromptedBrick();
    }

    /// <summary>Stops the idle prompt. Called when the pet no longer has a wish.</summary>
    public void ClearWish()
    {
        wish = null;
        promptedBrick = null;
    }

    /// <summary>
    /// Selects the brick to wobble: the one in the current room that grants the pet's wish, if there is one. Called when the pet has
    /// entered another room.
    /// </summary>
    public void ChoosePromptedBrick() =>
        promptedBrick = wish is { } currentWish ? House.rooms.CurrentRoom?.GetBrick(currentWish) : null;

    /// <summary>Wobbles the alarm clock brick every few seconds instead of any other brick. Called when the pet falls asleep.</summary>
    public void PromptAlarm()
    {
        promptedBrick = FindAlarm();
        WobbleBrick();
    }

    /// <summary>Shakes the alarm clock brick one last time, and ends its idle prompt. Called when the alarm clock rings.</summary>
    public void ShakeAlarm()
    {
        Shake(FindAlarm(), degrees: 12, seconds: 2.5f, vibrato: 30);
        promptedBrick = null;
    }

    protected override void OnStarted() => CallEvery(repeatRate, WobbleBrick, first: startDelay);

    void WobbleBrick() => Shake(promptedBrick, degrees: 5, seconds: 1, vibrato: 10);

    HouseBrick? FindAlarm() => House.rooms.CurrentRoom?.room_bricks.FirstOrDefault(static brick => brick is AlarmClockBrick_PETS);

    static void Shake(HouseBrick? brick, float degrees, float seconds, int vibrato)
    {
        if (brick is null) return;
        brick.Wobble(degrees, seconds, vibrato);
        Sound.PlayIfIdle(SFX.default_mobbi_prompt);
    }
}
