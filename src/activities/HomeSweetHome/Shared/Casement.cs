namespace Mobbi.HomeSweetHome;

/// <summary>A leaf of a window that a tap swings open and shut, hinged at its left edge; both measures in the units of toys.</summary>
sealed record Casement(float Wide, float High) : IDesign
{
    string IDesign.Name => "Casement";

    public void Furnish(SceneObject thing)
    {
        var leaf = thing.Child("Leaf");
        leaf.Shows(Model.Of(b =>
        {
            b.In(Palette.Milk.Shine(.4f)).Cutout(Shapes.Box(b, Wide, High).At(Wide / 2, 0), .16f, .05f, Shapes.Box(b, Wide - .44f, High - .44f, low: .22f).At(Wide / 2, 0));
            b.Box(Wide / 2, High / 2, 0, new(Wide - .2f, .12f, .12f), .04f);
            b.In(Palette.Honey).Ball(new(Wide - .12f, High / 2 - .4f, -.14f), .1f, 4);
        }));
        thing.Boxed(new(Wide, High, .3f), new(Wide / 2, High / 2, 0), isTrigger: true);
        thing.With<PassageDoor>(window =>
        {
            window.swingingTransform = leaf.Transform;
            window.openRotation = new(0, 80, 0);
            window.openSound = SFX.default_door_open;
            window.closeSound = SFX.default_door_close;
        });
        thing.With<MobbiTouchInput>().isDraggable = false;
    }
}
