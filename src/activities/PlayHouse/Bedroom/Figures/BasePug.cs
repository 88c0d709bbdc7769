namespace Mobbi.PlayHouse;

/// <summary>The family's pug: it barks, wags, fidgets, and turns three quarters to what it is after.</summary>
class BasePug : Animal
{
    public SoundClip? barkClip, gruntPickUpClip;

    public BasePug()
    {
        walkMaxSpeed = 10;
        turning = new(MindsFrom: 45, Delay: .1f, Hops: false);
    }

    public void Bark() => PlayOnce(barkClip);

    public void WagTail() => SetPugTrigger("WagTail");

    public void ShowImpatience(int level) => SetPugTrigger(level == 2 ? "Impatient2" : "Impatient1");

    /// <param name="callback">Not called if it is picked up or sent off first.</param>
    public void TurnTo(Vector3 position, Action? callback)
    {
        bool hasTurned = false;
        Motions.TurnTo(position, () =>
        {
            hasTurned = true;
            callback?.Invoke();
        });
        if (!hasTurned) ShowImpatience(2);
    }

    protected override void HandleOnDragBegin(PointerEvent eventData) => PlayOnce(gruntPickUpClip);

    void SetPugTrigger(string trigger) => this.Trigger(trigger, .25f);
}
