namespace Mobbi.WorldAnimals;

/// <summary>A radio that begins to play, and runs down in the bin.</summary>
public sealed class StereoCatch : Catch
{
    SoundSource? stereoAudioSource;

    public SoundClip radioClip = null!;

    public override void AttachToHook()
    {
        base.AttachToHook();
        stereoAudioSource ??= aSource.Object.WithLoop(radioClip);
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
        Run(RunDown());
    }

    protected override void OnDisabled() => stereoAudioSource?.Stop();

    IEnumerator<Wait> RunDown()
    {
        yield return Wait.Seconds(.4f);
        yield return Over(1, progress => stereoAudioSource!.Pitch = 1 - progress);
        stereoAudioSource!.Stop();
    }
}
