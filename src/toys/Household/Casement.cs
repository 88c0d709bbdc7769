using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>
/// A leaf of a window that a tap swings open and shut, hinged at the edge where it stands; both measures in the units of toys.
/// </summary>
/// <example when="Taps and drags" seen="HomeDecorating/Kitchen">`Add(new Casement(3, 3))` before a `WallWindow`</example>
public sealed record Casement(float Wide, float High) : IDesign
{
    /// <summary>Its hinges are at the right edge.</summary>
    public bool OpensRight { get; init; }

    string IDesign.Name => "Casement";

    public void Furnish(SceneObject thing)
    {
        int way = OpensRight ? -1 : 1;
        var leaf = thing.Child("Leaf");
        leaf.Shows(Model.Of(b =>
        {
            b.In(Palette.Milk.Shine(.4f)).Cutout(Shapes.Box(b, Wide, High).At(way * Wide / 2, 0), .16f, .05f,
                Shapes.Box(b, Wide - .44f, High - .44f, low: .22f).At(way * Wide / 2, 0));
            b.Box(way * Wide / 2, High / 2, 0, new(Wide - .2f, .12f, .12f), .04f);
            b.In(Palette.Honey).Ball(new(way * (Wide - .12f), High / 2 - .4f, -.14f), .1f, 4);
        }));
        thing.Boxed(new(Wide, High, .3f), new(way * Wide / 2, High / 2, 0), isTrigger: true);
        thing.With<PassageDoor>(window =>
        {
            window.swingingTransform = leaf.Transform;
            window.openRotation = new(0, way * 80, 0);
            window.openSound = "sfx_default_door_open";
            window.closeSound = "sfx_default_door_close";
        });
        thing.With<MobbiTouchInput>().isDraggable = false;
    }
}
