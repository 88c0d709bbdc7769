namespace Mobbi.RescueAdventure;

/// <summary>Object that wobbles and plays a sound when tapped. If it is the alarm bell, it also startles the firemen.</summary>
public sealed class PlaySoundOnClick : BlockingTapResponse
{
    public SoundClip audioClip = null!;

    public bool isAlarm;

    public PlaySoundOnClick() => reactionDelay = .75f;

    public override void OnPointerClick(PointerEvent pointer)
    {
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
        base.OnPointerClick(pointer);
    }

    protected override void PlayResponse()
    {
        if (isAlarm) FireGameController.Instance.AlarmStartled();
        aSource.PlayOneShot(audioClip);
        Object.TriggerAnimation("Wobble");
    }
}
