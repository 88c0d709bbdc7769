namespace Mobbi.RescueAdventure;

/// <summary>Sounds at a tap. If it is the alarm, the firemen get a fright.</summary>
public sealed class PlaySoundOnClick : OneAtATime
{
    public SoundClip audioClip = null!;

    public bool isAlarm;

    public PlaySoundOnClick() => reactionDelay = .75f;

    public override void OnPointerClick(PointerEvent pointer)
    {
        CameraEffects.Instance.OrNull()?.ResetCamera();
        base.OnPointerClick(pointer);
    }

    protected override void Answer()
    {
        if (isAlarm) FireGameController.Instance.AlarmStartled();
        aSource.PlayOneShot(audioClip);
        Object.Act("Wobble");
    }
}
