namespace Toybox.Toys.Sounds;

/// <summary>Sound in the <see cref="SoundLibrary"/>, which is identified by its name.</summary>
interface INamedSound
{
    /// <summary>Whether there is a sound for this name. If not, a default sound is played.</summary>
    bool IsKnown { get; }

    SoundTraits Traits { get; }

    SoundClip CreateClip(int take);
}
