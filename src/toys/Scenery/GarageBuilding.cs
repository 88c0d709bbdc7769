namespace Toybox.Toys.Scenery;

/// <summary>3D model of a building with a large roller door for vehicles, such as a fire station.</summary>
/// <param name="GateHeight">Height of the roller door, in units.</param>
sealed record GarageBuilding(string Name, Colour WallColour, Colour DoorColour, float GateHeight)
{
    const Joint Gate = Joint.Lid;
    const float Width = 6;
    const float GateWidth = 3.9f;
    const float PillarWidth = (Width - GateWidth) / 2;
    const float PillarX = (Width + GateWidth) / 4;
    const float Depth = 5;
    const float FrontZ = -Depth / 2;
    const float FloorHeight = .06f;

    static readonly Paint white = Palette.Milk.WithGloss(.6f);

    /// <summary>Draws additional parts of the building, such as a tower.</summary>
    public required Action<MeshBuilder> DrawExtras { get; init; }

    /// <summary>Draws the sign above the roller door. Null for no sign.</summary>
    public Action<MeshBuilder>? DrawSign { get; init; }

    float FrontHeight => GateHeight + 1.5f;

    public Toy CreateToy()
    {
        var model = ToyRig.Create(Draw);
        model.AddMovingPart(Gate, new(0, GateHeight, FrontZ + .08f), DrawRollerDoor);
        Vector3 besideGate = new(PillarWidth, FrontHeight, Depth);
        return new()
        {
            Name = Name,
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: 1.5f, (pose, open) => pose.Scale(Gate, 1, 1 - .9f * open, 1)),
            Sockets = [new(SocketKind.Hold, new(0, FloorHeight, .2f), new(0, 180, 0), CustomName: "Parking")],
            CollisionShapes =
            [
                CollisionShape.Box(besideGate, new(-PillarX, FrontHeight / 2, 0)),
                CollisionShape.Box(besideGate, new(PillarX, FrontHeight / 2, 0)),
                CollisionShape.Box(new(Width, 1.7f, Depth), new(0, GateHeight + .85f, 0)),
            ],
        };
    }

    void Draw(MeshBuilder mesh)
    {
        DrawWalls(mesh);
        DrawTrim(mesh);
        mesh.Paint = Palette.Milk.Mix(Palette.Night, .25f).WithGloss(.3f);
        mesh.AddStandingBox(new(Width - .5f, FloorHeight, Depth - .3f), edgeRadius: .02f, steps: 1);
        DrawExtras(mesh);
        if (DrawSign is not null) mesh.DrawAt(new(0, GateHeight + .78f, FrontZ - .28f), DrawSign);
    }

    void DrawWalls(MeshBuilder mesh)
    {
        const float Thickness = .34f;
        float wallHeight = GateHeight + 1.3f;
        mesh.Paint = WallColour.WithGloss(.45f);
        foreach (float side in Drawing.BothSides)
        {
            mesh.AddStandingBox(side * PillarX, 0, FrontZ, size: new(PillarWidth, FrontHeight, .5f), edgeRadius: .14f);
            mesh.AddStandingBox(side * (Width - Thickness) / 2, 0, 0, size: new(Thickness, wallHeight, Depth), edgeRadius: .1f);
        }
        mesh.AddStandingBox(0, GateHeight, FrontZ, size: new(Width, FrontHeight - GateHeight, .5f), edgeRadius: .14f);
        mesh.AddStandingBox(0, 0, (Depth - Thickness) / 2, size: new(Width, wallHeight, Thickness), edgeRadius: .1f, steps: 1);
    }

    /// <summary>Draws the white trim along the edge of the garage's roof and around its roller door.</summary>
    void DrawTrim(MeshBuilder mesh)
    {
        mesh.Paint = white;
        mesh.AddStandingBox(0, FrontHeight - .1f, 0, size: new(Width + .4f, .36f, Depth + .6f), edgeRadius: .14f);
        mesh.AddStandingBox(0, GateHeight - .05f, FrontZ - .1f, size: new(GateWidth + .5f, .26f, .5f), edgeRadius: .09f);
        mesh.ForBothSides(GateWidth / 2 + .12f, x =>
            mesh.AddStandingBox(x, 0, FrontZ - .1f, size: new(.26f, GateHeight, .5f), edgeRadius: .09f));
    }

    /// <summary>Draws the roller door. The origin is at its upper edge.</summary>
    void DrawRollerDoor(MeshBuilder mesh)
    {
        const int SlatCount = 6;
        const float WindowSlat = 3.5f;
        float slatHeight = (GateHeight - .05f) / SlatCount;
        for (int i = 0; i < SlatCount; i++)
        {
            mesh.Paint = DoorColour.Mix(Palette.Milk, i % 2 * .1f);
            mesh.AddStandingBox(0, GetSlatY(i), 0, size: new(GateWidth + .1f, slatHeight - .02f, .2f), edgeRadius: .08f);
        }
        mesh.Paint = Bodywork.GlassPaint;
        mesh.DrawInRow(count: 3, spacing: 1.2f, _ =>
            mesh.AddBox(0, GetSlatY(WindowSlat), -.1f, size: new(.8f, GateHeight / SlatCount - .28f, .08f), edgeRadius: .03f, steps: 1));

        float GetSlatY(float slat) => .03f + slat * (GateHeight - .05f) / SlatCount - GateHeight;
    }
}
