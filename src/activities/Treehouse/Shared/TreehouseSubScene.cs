using Toybox.Toys.Sounds;

namespace Mobbi.Treehouse;

/// <summary>Base class for the treehouse sub-scenes, where toys are half their usual size.</summary>
abstract class TreehouseSubScene : SubScene
{
    /// <summary>Scale of toys in the treehouse sub-scenes.</summary>
    public const float Scale = .5f;

    public override float ToyScale => Scale;

    protected override SoundBook SoundBook => TreeSounds.Book;

    /// <summary>Adds the rope that a basket hangs from. <see cref="WinchSystem_TH"/> updates the ends of the rope.</summary>
    public static LineRenderer AddRope(SceneObject basket) => basket.AddChild("Rope").Add<LineRenderer>(static rope =>
    {
        rope.Count = 2;
        rope.Width = .05f;
        rope.IsTube = true;
        rope.Colour = new Colour(0xF3DDB0);
    });
}
