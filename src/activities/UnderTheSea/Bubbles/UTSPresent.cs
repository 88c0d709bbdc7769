namespace Mobbi.UnderTheSea;

/// <summary>A prop with a sound that swells while it is at work and fades afterwards, if the scene gives it one.</summary>
public class UTSPresent : UTSCelebrationProp
{
    const float Audible = .1f;

    public SoundClip? spawnLoop;
    public float volumeChangeSmoothtime = .2f;

    protected float targetLoopVolume;

    SoundSource? aSource;
    float volumeChangeVelocity;

    protected override void OnStarted()
    {
        base.OnStarted();
        if (spawnLoop is null) return;
        aSource = Object.With<SoundSource>();
        aSource.Clip = spawnLoop;
        aSource.Loops = true;
        aSource.Volume = 0;
    }

    protected override void OnUpdate()
    {
        if (aSource is null) return;
        aSource.Volume = Smooth.Damp(aSource.Volume, targetLoopVolume, ref volumeChangeVelocity, volumeChangeSmoothtime);
        if (aSource.Volume < Audible) aSource.Pause();
        else if (aSource.IsPaused) aSource.Resume();
        else if (!aSource.IsPlaying) aSource.Play();
    }
}
