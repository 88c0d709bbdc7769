namespace Mobbi.UnderTheSea;

/// <summary>Base class for underwater props with an optional sound loop, which fades in while the prop is active.</summary>
public class UTSPresent : UTSCelebrationProp
{
    public SoundClip? spawnLoop;
    public float volumeChangeSmoothtime = .2f;

    protected FadingLoop? loop;

    protected override void OnStarted()
    {
        base.OnStarted();
        if (spawnLoop is null) return;
        loop = Object.Add<FadingLoop>(fadingLoop =>
        {
            fadingLoop.source = Object.AddSoundLoop(spawnLoop);
            fadingLoop.smoothTime = volumeChangeSmoothtime;
        });
    }
}
