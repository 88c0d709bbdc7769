namespace Mobbi;

/// <summary>Lets whatever moves fast enough splash as it falls into the water, and as it comes out again.</summary>
public class Splasher : Component
{
    public float waterLevel;

    /// <summary>Units a second: slower ones do not splash.</summary>
    public float minSplashVelocity = 4;

    /// <summary>How much larger than usual its splashes are.</summary>
    public float smlashMagnitudeMultiplier = 1;

    /// <summary>Their size at least, and at most.⧉2</summary>
    public float minSplashMagnitude = .2f;
    public float maxSplashMagnitude = 1;

    /// <summary>It splashes also as it leaves the water.</summary>
    public bool splashUp = true;

    /// <summary>It is heard as it leaves the water.</summary>
    public bool playSplashUpAudio = true;

    /// <summary>Its own sounds; without any, those of all splashes.⧉2</summary>
    public SoundClip[] splashDownClips = [];
    public SoundClip[] splashUpClips = [];

    public SoundSource? aSource;

    /// <summary>The size of a splash for each unit a second.</summary>
    public float splashArbitraryMultiplier = .05f;

    /// <summary>The share of that on the way out.</summary>
    public float upwardsSplashArbitraryMultiplier = .5f;

    Vector3 prevPos;

    /// <summary>How fast it went through the surface the last time.</summary>
    public float velocity { get; private set; }

    protected override void OnEnabled() => prevPos = Transform.Position;

    protected override void OnLateUpdate()
    {
        var now = Transform.Position;
        if (now.Y < waterLevel && prevPos.Y >= waterLevel) Cross(now, 1, splashDownClips, isHeard: true);
        else if (splashUp && now.Y > waterLevel && prevPos.Y <= waterLevel)
            Cross(now, upwardsSplashArbitraryMultiplier, splashUpClips, playSplashUpAudio);
        prevPos = now;
    }

    void Cross(Vector3 now, float progress, SoundClip[] clips, bool isHeard)
    {
        if (Time.Delta == 0) return;
        velocity = Vector3.Distance(now, prevPos) / Time.Delta;
        if (velocity <= minSplashVelocity || SplashController.Instance.OrNull() is not { } splashes) return;
        float size = velocity * smlashMagnitudeMultiplier * splashArbitraryMultiplier * progress;
        splashes.DoSplash(Vector3.Lerp(prevPos, now, (waterLevel - prevPos.Y) / (now.Y - prevPos.Y)),
            Math.Clamp(size, minSplashMagnitude, maxSplashMagnitude));
        if (isHeard) aSource.OrNull()?.PlayOneShot(clips.Length > 0 ? Chance.Pick(clips) : splashes.RandomSplashClip);
    }
}
