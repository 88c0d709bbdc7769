namespace Toybox.Toys.Sounds;

/// <summary>Sound in the <see cref="SoundLibrary"/>, identified by its name.</summary>
interface INamedSound
{
    /// <summary>Whether the library has a sound for this name. If not, a default sound plays instead.</summary>
    bool IsKnown { get; }

    SoundTraits Traits { get; }

    SoundClip CreateClip(int take);
}
