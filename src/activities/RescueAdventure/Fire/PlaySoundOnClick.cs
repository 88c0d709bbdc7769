namespace Mobbi.RescueAdventure;

/// <summary>
/// Component that makes an object wobble and play a sound when it is tapped. As an alarm bell, the object also startles the firemen.
/// </summary>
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
