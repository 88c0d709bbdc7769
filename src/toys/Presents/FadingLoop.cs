namespace Toybox.Toys.Presents;

/// <summary>Looping sound that fades in and out, for example while a machine is running.</summary>
public sealed class FadingLoop : Component
{
    const float MinVolume = .1f;

    public SoundSource source = null!;

    /// <summary>Approximate time that the sound takes to fade in or out, in seconds.</summary>
    public float smoothTime = .2f;

    /// <summary>Volume to which the looping sound fades, from 0 to 1.</summary>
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
