namespace Mobbi.SummerAdventure;

/// <summary>Door that opens and closes when tapped. It is closed again whenever its clearing is activated.</summary>
sealed class WO_Door : TappableWindowOrDoor
{
    const float DegreesPerSecond = 140;

    public WO_Door() => doAudioClose = false;

    public override float GetDuration(Quaternion startRotation, Quaternion endRotation) =>
        Angle.Between(startRotation, endRotation) / DegreesPerSecond;

    protected override void OnCreated()
    {
        base.OnCreated();
        OnOpen += () => Sound.RaiseEvent("door_open", Transform);
        OnClose += () => Sound.RaiseEvent("door_close", Transform);
    }

    protected override void OnEnabled()
    {
        Tweening.Kill(swingingTransform);
        swingingTransform.LocalRotation = Quaternion.Identity;
        isOpen = false;
    }
}
