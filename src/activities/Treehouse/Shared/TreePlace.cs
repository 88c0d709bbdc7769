using Toybox.Toys.Sounds;

namespace Mobbi.Treehouse;

/// <summary>A place around the treehouse, at half size.</summary>
abstract class TreePlace : SubScene
{
    public override float ToySize => .5f;

    protected override SoundBook Book => TreeSounds.Book;

    /// <summary>Something of our own design, drawn in the units of toys.</summary>
    protected SceneObject Own(string name, Vector3 at = default, float yaw = 0, Transform? parent = null)
    {
        var thing = Add(name, at, new(0, yaw, 0), parent: parent);
        if (parent is null) thing.Transform.Sizing = Sizing.Toy;
        return thing;
    }
}
