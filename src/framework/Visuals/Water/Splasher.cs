namespace Mobbi;

/// <summary>Makes a splash when its object enters or leaves the water fast enough.</summary>
public class Splasher : Component
{
    /// <summary>Y coordinate of the water surface, in world space.</summary>
    public float waterLevel;

    /// <summary>Minimum speed of the object for a splash, in units per second.</summary>
    public float minSplashVelocity = 4;

    /// <summary>Size multiplier for the splashes of this object.</summary>
    public float smlashMagnitudeMultiplier = 1;

    /// <summary>Minimum scale of a splash.</summary>
    public float minSplashMagnitude = .2f;

    /// <summary>Maximum scale of a splash.</summary>
    public float maxSplashMagnitude = 1;

    /// <summary>Whether the object also makes a splash when it leaves the water.</summary>
    public bool splashUp = true;

    /// <summary>Whether to play a sound when the object leaves the water with a splash.</summary>
    public bool playSplashUpAudio = true;

    /// <summary>Splash sounds for entering the water. If empty, those of the <see cref="SplashController"/> are used.</summary>
    public SoundClip[] splashDownClips = [];

    /// <summary>Splash sounds for leaving the water. If empty, those of the <see cref="SplashController"/> are used.</summary>
    public SoundClip[] splashUpClips = [];

    public SoundSource? aSource;

    /// <summary>Multiplier that converts the speed of the object, in units per second, to the scale of a splash.</summary>
    public float splashArbitraryMultiplier = .05f;

    /// <summary>Additional size multiplier for splashes when the object leaves the water.</summary>
    public float upwardsSplashArbitraryMultiplier = .5f;

    Vector3 prevPos;

    // Whether the splasher has just been enabled. Its object may still be moved to its initial position in this frame.
    bool isFirstFrame;

    /// <summary>Speed at which the object last crossed the water surface, in units per second.</summary>
    public float velocity { get; private set; }

    protected override void OnEnabled() => isFirstFrame = true;

    protected override void OnLateUpdate()
    {
        var position = Transform.Position;
        if (isFirstFrame) prevPos = position;
        isFirstFrame = false;
        bool entersWater = position.Y < waterLevel && prevPos.Y >= waterLevel;
        bool leavesWater = position.Y > waterLevel && prevPos.Y <= waterLevel;
        if (entersWater) EnterWater(position);
        else if (leavesWater && splashUp) LeaveWater(position);
        prevPos = position;
    }

    void EnterWater(Vector3 position)
    {
        if (TrySplash(position, sizeFactor: 1)) PlaySound(splashDownClips);
    }

    void LeaveWater(Vector3 position)
    {
        bool hasSplashed = TrySplash(position, upwardsSplashArbitraryMultiplier);
        if (hasSplashed && playSplashUpAudio) PlaySound(splashUpClips);
    }

    // Shows a splash at the position where the object has crossed the water surface. Returns false if the object was too slow for one.
    bool TrySplash(Vector3 position, float sizeFactor)
    {
        if (Time.Delta == 0) return false;
        float speed = Vector3.Distance(position, prevPos) / Time.Delta;
        velocity = speed;
        if (speed <= minSplashVelocity || SplashController.Instance.AliveOrNull() is not { } splashes) return false;
        float magnitude = speed * smlashMagnitudeMultiplier * splashArbitraryMultiplier * sizeFactor;
        var surfacePoint = Vector3.Lerp(prevPos, position, (waterLevel - prevPos.Y) / (position.Y - prevPos.Y));
        splashes.DoSplash(surfacePoint, Math.Clamp(magnitude, minSplashMagnitude, maxSplashMagnitude));
        return true;
    }

    void PlaySound(SoundClip[] clips)
    {
        var clip = clips.Length > 0 ? GameRandom.Pick(clips) : SplashController.Instance.RandomSplashClip;
        aSource.AliveOrNull()?.PlayOneShot(clip);
    }
}
