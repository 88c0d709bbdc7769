namespace Mobbi.UnderTheSea;

/// <summary>A prop with a sound that swells while it is at work, if the scene gives it one.</summary>
public class UTSPresent : UTSCelebrationProp
{
    public SoundClip? spawnLoop;
    public float volumeChangeSmoothtime = .2f;

    protected SwellingLoop? loop;

    protected override void OnStarted()
    {
        base.OnStarted();
        if (spawnLoop is null) return;
        loop = Object.With<SwellingLoop>(loop =>
        {
            loop.source = Object.WithLoop(spawnLoop);
            loop.smoothTime = volumeChangeSmoothtime;
        });
    }
}
