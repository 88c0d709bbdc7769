namespace Mobbi;

/// <summary>Base class of <see cref="BrickBuilding"/>, with the sounds of the bricks and of the vacuum cleaner that removes them.</summary>
public abstract class AbstractBrickBuilding : Component
{
    public SoundSource? aSource;

    public SoundClip? clickAudioClip;
    public SoundClip? unclickAudioClip;

    /// <summary>Shake of a brick before the vacuum cleaner sucks it in, over normalised time (0 to 1).</summary>
    public KeyframeCurve? shakeCurve;

    public SoundClip? vacuumLoop;

    public float vacuumLoopPitch = 1;

    /// <summary>Sounds of a brick being sucked in by the vacuum cleaner. One is chosen at random for each brick.</summary>
    public SoundClip[] suckInClips = [];

    /// <summary>Plays the sound of a brick clicking into place.</summary>
    /// <param name="target">The connected object. Derived classes can play the sound at its position.</param>
    public virtual void PlayClickedAudio(Transform? target = null) => aSource?.PlayOneShot(clickAudioClip);

    /// <summary>Plays the sound of a brick being removed from the building.</summary>
    /// <param name="target">The removed object. Derived classes can play the sound at its position.</param>
    public virtual void PlayUnclickedAudio(Transform? target = null) => aSource?.PlayOneShot(unclickAudioClip);
}
