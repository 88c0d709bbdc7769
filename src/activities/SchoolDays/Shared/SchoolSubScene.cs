using Toybox.Toys.Sounds;

namespace Mobbi.SchoolDays;

/// <summary>
/// Base class for the sub-scenes of the activity. Toys have half of their normal size, and sounds come from the sound book of the activity.
/// </summary>
abstract class SchoolSubScene : SubScene
{
    public override float ToySize => .5f;

    protected override SoundBook Book => SchoolSounds.Book;
}
