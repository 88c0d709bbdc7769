namespace Mobbi.WorldAnimals;

/// <summary>
/// Radio that the fisherman can catch. It starts playing music on the hook. When it lands in the bin, the music slows down and stops.
/// </summary>
public sealed class StereoCatch : Catch
{
    public SoundClip radioClip = null!;

    SoundSource? stereoAudioSource;

    public override void AttachToHook()
    {
        base.AttachToHook();
        stereoAudioSource ??= aSource.Object.AddSoundLoop(radioClip);
        stereoAudioSource.Pitch = 1;
        After(3, () =>
        {
            stereoAudioSource.Play();
            Boat.SurprisedReaction();
        });
    }

    public override void ToBin()
    {
        base.ToBin();
        if (stereoAudioSource is { } music) RunCoroutine(SlowDown(music));
    }

    protected override void OnDisabled() => stereoAudioSource?.Stop();

    IEnumerator<Wait> SlowDown(SoundSource music)
    {
        yield return Wait.Seconds(.4f);
        yield return Over(1, progress => music.Pitch = 1 - progress);
        music.Stop();
    }
}
