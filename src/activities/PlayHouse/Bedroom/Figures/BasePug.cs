namespace Mobbi.PlayHouse;

/// <summary>Base class for the family's pug, with its sounds and animations.</summary>
class BasePug : Animal
{
    public SoundClip? barkClip;
    public SoundClip? gruntClip;
    public SoundClip? gruntPickUpClip;

    public BasePug()
    {
        walkMaxSpeed = 10;
        turnStyle = new(MinAngle: 45, Delay: .1f, Hops: false);
    }

    public void PlayAudio(PugAudio type) => PlayOnce(type switch
    {
        PugAudio.Bark => barkClip,
        PugAudio.Grunt => gruntClip,
        PugAudio.GruntPickUp => gruntPickUpClip,
        _ => null,
    });

    public void Bark() => PlayAudio(PugAudio.Bark);

    public void Grunt() => PlayAudio(PugAudio.Grunt);

    public void GruntOnPickUp() => PlayAudio(PugAudio.GruntPickUp);

    public void FlickLeftEar() => SetPugTrigger("EarFlickLeft");

    public void FlickRightEar() => SetPugTrigger("EarFlickRight");

    public void WagTail() => SetPugTrigger("WagTail");

    public void ShowImpatience(int level) => SetPugTrigger(level == 2 ? "Impatient2" : "Impatient1");

    /// <summary>Makes the pug turn towards a position, with an impatient animation unless it is already facing that way.</summary>
    /// <param name="callback">Called after the turn, unless the pug is picked up or sent elsewhere first.</param>
    public void TurnTo(Vector3 position, Action? callback)
    {
        // The callback runs immediately if the pug already faces the position.
        bool wasFacingAlready = false;
        Motions.TurnTo(position, () =>
        {
            wasFacingAlready = true;
            callback?.Invoke();
        });
        if (!wasFacingAlready) ShowImpatience(2);
    }

    public override void Land()
    {
        base.Land();
        Grunt();
        FlickLeftEar();
        FlickRightEar();
    }

    protected override void HandleOnDragBegin(PointerEvent eventData) => GruntOnPickUp();

    void SetPugTrigger(string trigger) => this.SetTriggerBriefly(trigger, resetAfter: .25f);
}
