using Toybox.Toys.Sounds;

namespace Mobbi.Treehouse;

/// <summary>A place around the treehouse, at half size.</summary>
abstract class TreehouseSubScene : SubScene
{
    public override float ToySize => .5f;

    protected override SoundBook Book => TreeSounds.Book;

    /// <summary>What a basket hangs on. Its winch knows the ends.</summary>
    public static LineRenderer AddRope(SceneObject basket) => basket.AddChild("Rope").Add<LineRenderer>(static rope =>
    {
        rope.Count = 2;
        rope.Width = .05f;
        rope.IsTube = true;
        rope.Colour = new Colour(0xF3DDB0);
    });
}
