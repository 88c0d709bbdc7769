using Toybox.Toys.Sounds;

namespace Mobbi.SchoolDays;

/// <summary>
/// Base class for the sub-scenes of the school day play set. It scales toys to half their normal size, and uses the sound book of the play
/// set.
/// </summary>
abstract class SchoolSubScene : SubScene
{
    public override float ToyScale => .5f;

    protected override SoundBook SoundBook => SchoolSounds.Book;
}
