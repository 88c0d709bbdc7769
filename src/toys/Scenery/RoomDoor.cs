namespace Toybox.Toys.Scenery;

/// <summary>3D model of an arched door in the back wall of a room. The opening behind it is dark.</summary>
sealed record RoomDoor(Colour LeafColour, Colour FrameColour)
{
    const float HalfWidth = 1.2f;
    const float Height = 4.3f;
    const float ArchStart = Height - HalfWidth;

    /// <summary>Distance between the hinge and the edge of the door opening, in units.</summary>
    const float HingeInset = .04f;

    public Toy CreateToy()
    {
        var model = ToyRig.Create(DrawFrame);
        model.AddMovingPart(Joint.DoorRight, new(HalfWidth - HingeInset, .04f, -.08f), DrawLeaf);
        return new()
        {
            Name = "Door",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            CollisionShapes = [CollisionShape.Box(new(2 * HalfWidth, Height, .6f), new(0, Height / 2, 0))],
        };
    }

    void DrawFrame(MeshBuilder mesh)
    {
        const float OuterHalfWidth = HalfWidth + .3f;
        Vector2 outerLeft = new(-OuterHalfWidth, 0);
        Vector2 outerRight = new(OuterHalfWidth, 0);
        Vector2[] innerEdge = [new(-HalfWidth, 0), .. CreateArch(HalfWidth).Reverse(), new(HalfWidth, 0)];
        var frame = mesh.RoundedOutline(radius: .04f, [outerLeft, .. innerEdge, outerRight, .. CreateArch(OuterHalfWidth)]);
        mesh.Paint = FrameColour;
        mesh.AddExtruded(frame, thickness: .5f, edgeRadius: .1f);
        mesh.Paint = Palette.Night.Mix(Palette.Cocoa, .3f).WithGloss(0);
        mesh.AddExtruded(new(0, 0, .12f), CreatePanel(mesh, HalfWidth + .05f), thickness: .08f, edgeRadius: .02f);

        // Returns the arch of the door as the points of a semicircle, from right to left.
        IEnumerable<Vector2> CreateArch(float radius) =>
            Angle.DirectionsBetween(0, 180, GetArchSteps(mesh)).Select(direction => direction * radius + new Vector2(0, ArchStart));
    }

    /// <summary>Draws the door leaf, which swings open. Its hinge is at the origin.</summary>
    void DrawLeaf(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(HingeInset - HalfWidth, 0, 0);
        mesh.Paint = LeafColour;
        mesh.AddExtruded(CreatePanel(mesh, HalfWidth - .05f), thickness: .2f, edgeRadius: .08f);
        mesh.Paint = LeafColour.Mix(Palette.Milk, .22f);
        mesh.AddStandingBox(0, .45f, -.1f, size: new(1.5f, 1.1f, .1f), edgeRadius: .04f);
        mesh.Paint = WindowsAndDoors.PanePaint;
        var window = Outline.Circle(default, radius: .5f, mesh.GetStepCount(24, min: 10));
        mesh.AddExtruded(new(0, 2.85f, -.1f), window, thickness: .1f, edgeRadius: .04f);
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(-.85f, 1.85f, -.22f), radius: .15f, detail: 5);
    }

    static Outline CreatePanel(MeshBuilder mesh, float halfWidth) =>
        mesh.CreateArchway(halfWidth, ArchStart, GetArchSteps(mesh), cornerRadius: .04f);

    static int GetArchSteps(MeshBuilder mesh) => mesh.GetStepCount(14, min: 6);
}
