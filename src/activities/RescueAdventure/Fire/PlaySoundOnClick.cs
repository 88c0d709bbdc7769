namespace Mobbi.RescueAdventure;

/// <summary>Sounds at a tap. If it is the alarm, the firemen get a fright.</summary>
public sealed class PlaySoundOnClick : BlockingTapResponse
{
    public SoundClip audioClip = null!;

    public bool isAlarm;

    public PlaySoundOnClick() => reactionDelay = .75f;

    public override void OnPointerClick(PointerEvent pointer)
    {
        CameraEffects.Instance.OrNull()?.ResetCamera();
        base.OnPointerClick(pointer);
    }

    protected override void Respond()
    {
        if (isAlarm) FireGameController.Instance.AlarmStartled();
        aSource.PlayOneShot(audioClip);
        Object.Animate("Wobble");
    }
}
