using Toybox.Toys.Sounds;

namespace Mobbi.SpringToLife;

/// <summary>Base class for the sub-scenes of the spring play set.</summary>
abstract class SpringSubScene : SubScene
{
    public override float ToyScale => .5f;

    protected override SoundBook SoundBook => SpringSounds.Book;
}
