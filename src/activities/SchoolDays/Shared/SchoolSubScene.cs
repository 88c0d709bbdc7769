using Toybox.Toys.Sounds;

namespace Mobbi.SchoolDays;

/// <summary>
/// Base class for the sub-scenes of the play set about a day at school. It scales toys to half their normal size, and uses the sound book
/// of the play set.
/// </summary>
abstract class SchoolSubScene : SubScene
{
    public override float ToyScale => .5f;

    protected override SoundBook Book => SchoolSounds.Book;
}
