namespace Toybox.Toys.Scenery;

/// <summary>3D model of a castle with towers and a drawbridge. Figures can stand guard on it.</summary>
sealed record Castle(Colour StoneColour, Colour RoofColour, Colour FlagColour)
{
    const Joint Drawbridge = Joint.Lid;
    const float HalfWidth = 3.7f;
    const float WallHeight = 3.9f;
    const float FrontZ = -1.5f;

    public Toy CreateToy()
    {
        var model = ToyRig.Create(Draw);
        model.AddMovingPart(Drawbridge, new(0, .08f, FrontZ - .5f), DrawDrawbridge);
        return new()
        {
            Name = "Castle",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: 1.9f, (pose, open) => pose.Rotate(Drawbridge, x: 88 * open)),
            Sockets =
            [
                new(SocketKind.Stand, new(-1.1f, WallHeight - .3f, -.4f), new(0, 180, 0), CustomName: "Watch"),
                new(SocketKind.Stand, new(0, .05f, 0), new(0, 180, 0), CustomName: "Gate"),
            ],
        };
    }

    void Draw(MeshBuilder mesh)
    {
        CastleTower cornerTower = new(Radius: 1.15f, Height: 5.6f, this);
        CastleTower keep = new(Radius: 1.25f, Height: 7.9f, this);
        DrawWalls(mesh);
        mesh.DrawAt(new(-HalfWidth, 0, FrontZ + .1f), cornerTower.Draw);
        mesh.DrawAt(new(HalfWidth, 0, FrontZ + .1f), cornerTower.Draw);
        mesh.DrawAt(new(1.7f, 0, 1.3f), keep.Draw);
        if (mesh.Level == DetailLevel.Near) DrawStones(mesh);
        mesh.Paint = Palette.Night.Mix(Palette.Cocoa, .35f).WithGloss(0);
        mesh.AddStandingBox(0, 0, 1.3f, size: new(2 * HalfWidth - 1, 3.2f, .1f), edgeRadius: .02f, steps: 1);
    }

    void DrawWalls(MeshBuilder mesh)
    {
        mesh.Paint = StoneColour.WithGloss(.35f);
        mesh.AddExtruded(new(0, 0, FrontZ), CreateFront(mesh), thickness: .8f, edgeRadius: .1f);
        mesh.AddStandingBox(0, 0, 1.7f, size: new(2 * HalfWidth, WallHeight, .7f), edgeRadius: .1f, steps: 1);
        mesh.ForBothSides(HalfWidth, x => mesh.AddStandingBox(x, 0, 0, size: new(.7f, WallHeight, 3), edgeRadius: .1f, steps: 1));
        mesh.AddStandingBox(0, WallHeight - .6f, .1f, size: new(2 * HalfWidth, .3f, 3.2f), edgeRadius: .08f, steps: 1);
        mesh.DrawInRow(count: 5, spacing: 1.12f, _ =>
            mesh.AddStandingBox(0, WallHeight - .05f, FrontZ - .2f, size: new(.68f, .72f, .42f), edgeRadius: .1f));
    }

    /// <summary>Returns the outline of the castle's front wall, with an arched opening for the gate.</summary>
    static Outline CreateFront(MeshBuilder mesh)
    {
        const float GateRadius = 1.3f;
        var arch = Angle.DirectionsBetween(180, 0, mesh.GetStepCount(12, min: 5))
            .Select(direction => direction * GateRadius + new Vector2(0, 1.9f));
        return mesh.RoundedOutline(radius: .05f,
        [
            new(-HalfWidth, 0), new(-GateRadius, 0), .. arch, new(GateRadius, 0), new(HalfWidth, 0),
            new(HalfWidth, WallHeight), new(-HalfWidth, WallHeight),
        ]);
    }

    /// <summary>Draws a few stones that protrude from the castle's front wall.</summary>
    void DrawStones(MeshBuilder mesh)
    {
        mesh.Paint = StoneColour.Mix(Palette.Night, .1f).WithGloss(.3f);
        foreach (var (x, y) in new[] { (-2.1f, 1.1f), (-1.9f, 2.9f), (2f, 2.3f), (2.25f, .7f), (.2f, 3.5f) })
            mesh.AddBox(x, y, FrontZ - .39f, size: new(.62f, .34f, .1f), edgeRadius: .05f);
    }

    /// <summary>Draws the raised drawbridge of a castle. The origin is at its hinge.</summary>
    static void DrawDrawbridge(MeshBuilder mesh)
    {
        mesh.DrawInRow(count: 4, spacing: .7f, plank =>
        {
            mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .15f + plank % 2 * .1f).WithGloss(.4f);
            mesh.AddStandingBox(new(.67f, 3.35f, .2f), edgeRadius: .07f);
        });
        mesh.Paint = Palette.Honey;
        float[] bandHeights = [.6f, 2.7f];
        foreach (float y in bandHeights) mesh.AddBox(0, y, -.08f, size: new(2.8f, .22f, .14f), edgeRadius: .06f, steps: 1);
    }
}
