namespace Toybox.Toys.Presents;

/// <summary>Looping sound that fades in and out, for example while a machine is running.</summary>
public sealed class FadingLoop : Component
{
    const float MinVolume = .1f;

    public SoundSource source = null!;

    /// <summary>Approximate fade time, in seconds.</summary>
    public float smoothTime = .2f;

    /// <summary>Target volume of the fade, from 0 to 1.</summary>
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
