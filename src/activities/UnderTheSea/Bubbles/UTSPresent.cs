namespace Mobbi.UnderTheSea;

/// <summary>A prop with a sound that swells while it is at work, if the scene gives it one.</summary>
public class UTSPresent : UTSCelebrationProp
{
    public SoundClip? spawnLoop;
    public float volumeChangeSmoothtime = .2f;

    protected FadingLoop? loop;

    protected override void OnStarted()
    {
        base.OnStarted();
        if (spawnLoop is null) return;
        loop = Object.Add<FadingLoop>(loop =>
        {
            loop.source = Object.WithLoop(spawnLoop);
            loop.smoothTime = volumeChangeSmoothtime;
        });
    }
}
