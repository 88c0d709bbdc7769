using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>
/// Prefab of a casement window, which swings open or shut when it is tapped. Its origin is at the lower end of the hinged edge, and its
/// size is in toy units.
/// </summary>
/// <example section="Touch reactions" seen="HomeDecorating/Kitchen">`Add(new Casement(3, 3))` in front of a `WallWindow`</example>
public sealed record Casement(float Width, float Height) : IPrefab
{
    /// <summary>Whether the hinges of the window are on the right side instead of the left.</summary>
    public bool OpensRight { get; init; }

    string IPrefab.Name => "Casement";

    public void Build(SceneObject sceneObject)
    {
        int direction = OpensRight ? -1 : 1;
        var leaf = sceneObject.AddChild("Leaf");
        leaf.AddRenderer(Model.Create(mesh =>
        {
            mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddExtruded(
                Symbols.CreateRectangle(mesh, Width, Height).At(direction * Width / 2, 0),
                thickness: .16f, edgeRadius: .05f,
                Symbols.CreateRectangle(mesh, Width - .44f, Height - .44f, bottom: .22f).At(direction * Width / 2, 0));
            mesh.AddBox(direction * Width / 2, Height / 2, 0, new(Width - .2f, .12f, .12f), edgeRadius: .04f);
            mesh.SetPaint(Palette.Honey).AddSphere(new(direction * (Width - .12f), Height / 2 - .4f, -.14f), radius: .1f, detail: 4);
        }));
        sceneObject.WithBoxCollider(new(Width, Height, .3f), new(direction * Width / 2, Height / 2, 0), isTrigger: true);
        sceneObject.Add<PassageDoor>(window =>
        {
            window.swingingTransform = leaf.Transform;
            window.openRotation = new(0, direction * 80, 0);
            window.openSound = "sfx_default_door_open";
            window.closeSound = "sfx_default_door_close";
        });
        sceneObject.Add<MobbiTouchInput>().isDraggable = false;
    }
}
