using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>
/// Prefab of a casement window that swings open or shut when tapped. The origin is at the bottom of the hinged edge, and the size is in toy
/// units.
/// </summary>
/// <example section="Touch reactions" seen="HomeDecorating/Kitchen">`Add(new Casement(3, 3))` in front of a `WallWindow`</example>
public sealed record Casement(float Width, float Height) : IPrefab
{
    /// <summary>Whether the window is hinged on the right instead of the left.</summary>
    public bool OpensRight { get; init; }

    /// <summary>
    /// Whether the window opens away from the player instead of towards them. Use this in a room, where figures and props can be on the
    /// sill.
    /// </summary>
    public bool OpensAway { get; init; }

    string IPrefab.Name => "Casement";

    public void Build(SceneObject sceneObject)
    {
        int direction = OpensRight ? -1 : 1;
        float centreX = direction * Width / 2;
        var leaf = sceneObject.AddChild("Leaf");
        leaf.AddRenderer(Model.Create(mesh => DrawLeaf(mesh, centreX, handleX: direction * (Width - .12f))));
        sceneObject.WithBoxCollider(new(Width, Height, .3f), new(centreX, Height / 2, 0), isTrigger: true);
        sceneObject.Add<PassageDoor>(window =>
        {
            window.swingingTransform = leaf.Transform;
            window.openRotation = new(0, (OpensAway ? -direction : direction) * 80, 0);
            window.openSound = "sfx_default_door_open";
            window.closeSound = "sfx_default_door_close";
        });
        sceneObject.Add<MobbiTouchInput>().isDraggable = false;
    }

    void DrawLeaf(MeshBuilder mesh, float centreX, float handleX)
    {
        const float FrameWidth = .22f;
        var frame = Symbols.CreateRectangle(mesh, Width, Height).At(centreX, 0);
        var opening = Symbols.CreateRectangle(mesh, Width - 2 * FrameWidth, Height - 2 * FrameWidth, bottom: FrameWidth).At(centreX, 0);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddExtruded(frame, thickness: .16f, edgeRadius: .05f, opening);
        mesh.AddBox(centreX, Height / 2, 0, size: new(Width - .2f, .12f, .12f), edgeRadius: .04f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(handleX, Height / 2 - .4f, -.14f), radius: .1f, detail: 4);
    }
}
