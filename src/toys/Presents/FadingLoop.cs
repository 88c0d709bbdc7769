namespace Toybox.Toys.Presents;

/// <summary>A sound that swells while something is at work, and fades afterwards.</summary>
public sealed class FadingLoop : Component
{
    const float MinVolume = .1f;

    public SoundSource source = null!;

    /// <summary>Seconds.</summary>
    public float smoothTime = .2f;

    /// <summary>0 is silent, 1 at work.</summary>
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
