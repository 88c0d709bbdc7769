using Toybox.Toys.Sounds;

namespace Mobbi.SchoolDays;

/// <summary>A place of the school at half size.</summary>
abstract class SchoolSubScene : SubScene
{
    public override float ToySize => .5f;

    protected override SoundBook Book => SchoolSounds.Book;
}
