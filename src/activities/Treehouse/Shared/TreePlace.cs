using Toybox.Toys.Sounds;

namespace Mobbi.Treehouse;

/// <summary>A place around the treehouse, at half size.</summary>
abstract class TreePlace : SubScene
{
    public override float ToySize => .5f;

    protected override SoundBook Book => TreeSounds.Book;
}
