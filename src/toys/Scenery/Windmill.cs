using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Scenery;

/// <summary>3D model of a windmill with rotating sails.</summary>
sealed record Windmill(Colour WallColour, Colour RoofColour, Colour ClothColour)
{
    const float Scale = 1.7f;

    static readonly Clip milling = Loop("Milling", seconds: 12, Rotate(Joint.Rotor, z: Spin(turns: -1)));

    public Toy CreateToy()
    {
        var model = ToyRig.Create(DrawTower);
        model.AddMovingPart(Joint.Rotor, new Vector3(0, 3.5f, -1.25f) * Scale, DrawSails);
        return new()
        {
            Name = "Windmill",
            RiggedModel = model,
            IdleClip = milling,
            CollisionShapes = [CollisionShape.Capsule(radius: 1.8f, height: 7.5f, new(0, 3.75f, 0))],
        };
    }

    void DrawTower(MeshBuilder mesh)
    {
        using (mesh.PushTransform(Vector3.Zero, scale: Scale)) mesh.AddMillTower(WallColour, RoofColour);
        using (mesh.PushTransform(0, 3.9f, -1.55f)) mesh.AddRoundWindow();
    }

    void DrawSails(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(Vector3.Zero, scale: Scale);
        mesh.AddMillSails(ClothColour);
    }
}
