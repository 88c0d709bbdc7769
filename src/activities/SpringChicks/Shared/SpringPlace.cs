using Toybox.Toys.Sounds;

namespace Mobbi.SpringToLife;

/// <summary>A place of the spring play set.</summary>
abstract class SpringPlace : SubScene
{
    public override float ToySize => .5f;

    protected override SoundBook Book => SpringSounds.Book;

    /// <summary>Something of our own design, drawn in the units of toys.</summary>
    protected SceneObject Own(string name, Vector3 at = default, float yaw = 0, Transform? parent = null)
    {
        var thing = Add(name, at, new(0, yaw, 0), parent: parent);
        if (parent is null) thing.Transform.Sizing = Sizing.Toy;
        return thing;
    }
}
