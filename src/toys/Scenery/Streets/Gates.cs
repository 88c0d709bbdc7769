namespace Toybox.Toys.Scenery;

/// <summary>3D model of a double gate in a fence.</summary>
static class Gates
{
    const float PostX = 1.75f;

    /// <summary>Creates a double gate in a fence section.</summary>
    public static Toy CreateGate(Colour colour)
    {
        var model = ToyRig.Create(mesh => DrawPosts(mesh.SetPaint(colour)));
        var leaf = Model.Create(mesh => DrawLeaf(mesh.SetPaint(colour)));
        model.AddLimbPair(Joint.DoorRight, Joint.Body, new(PostX - .26f, 0, 0), leaf, leftModel: leaf.Mirrored());
        return new()
        {
            Name = "Gate",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            CollisionShapes =
            [
                CollisionShape.Capsule(radius: .3f, height: 2.1f, new(-PostX, 1.05f, 0)),
                CollisionShape.Capsule(radius: .3f, height: 2.1f, new(PostX, 1.05f, 0)),
            ],
        };
    }

    static void DrawPosts(MeshBuilder mesh)
    {
        mesh.ForBothSides(PostX, x =>
        {
            mesh.AddRevolved(new(x, 0, 0), segments: 14, edgeRadius: .12f, new(.26f, 0), new(.26f, 1.75f), new(0, 1.85f));
            mesh.AddSphere(new(x, 1.95f, 0), radius: .24f, detail: 5);
        });
    }

    static void DrawLeaf(MeshBuilder mesh)
    {
        const int PicketCount = 3;
        const float PicketSpacing = .47f, PicketRise = .1f;
        float[] railHeights = [.45f, 1.05f];
        foreach (float y in railHeights) mesh.AddBox(-.72f, y, 0, size: new(1.42f, .2f, .14f), edgeRadius: .06f, steps: 1);
        for (int i = 0; i < PicketCount; i++)
            mesh.AddStandingBox(-.25f - i * PicketSpacing, .12f, -.06f, size: new(.3f, 1.25f + PicketRise * i, .14f), edgeRadius: .06f);
    }
}
