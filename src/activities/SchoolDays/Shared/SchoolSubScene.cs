using Toybox.Toys.Sounds;

namespace Mobbi.SchoolDays;

/// <summary>Base class for SchoolDays sub-scenes. Scales toys to half size and uses the play set's sound bank.</summary>
abstract class SchoolSubScene : SubScene
{
    public override float ToyScale => .5f;

    protected override SoundBook SoundBook => SchoolSounds.Book;
}
