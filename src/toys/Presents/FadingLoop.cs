namespace Toybox.Toys.Presents;

/// <summary>Looping sound that fades in while something works, and fades out afterwards.</summary>
public sealed class FadingLoop : Component
{
    const float MinVolume = .1f;

    public SoundSource source = null!;

    /// <summary>Approximate duration of a fade, in seconds.</summary>
    public float smoothTime = .2f;

    /// <summary>Target volume: 0 for silence, 1 while something works.</summary>
    public float target;

    float speed;

    protected override void OnStarted() => source.Volume = 0;

    protected override void OnUpdate()
    {
        source.Volume = Smooth.Damp(source.Volume, target, ref speed, smoothTime);
        if (source.Volume < MinVolume) source.Pause();
        else if (source.IsPaused) source.Resume();
        else if (!source.IsPlaying) source.Play();
    }
}
