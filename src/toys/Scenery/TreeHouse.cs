namespace Toybox.Toys.Scenery;

/// <summary>Model of a tree house with a deck, a ladder and a swing.</summary>
sealed record TreeHouse(Colour LeafColour, Colour WallColour, Colour RoofColour)
{
    const float DeckHeight = 3.6f;

    public Toy CreateToy()
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(Draw));
        model.AddBone(Joint.Stick, Joint.Body, new(4, 5.75f, .4f));
        model.AddPart(Joint.Stick, Model.Create(DrawSwing));
        return new()
        {
            Name = "Tree house",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets =
            [
                new(SocketKind.Stand, new(-.9f, DeckHeight, -.2f), new(0, 180, 0), CustomName: "Hut"),
                new(SocketKind.Stand, new(1.9f, DeckHeight, -1), new(0, 180, 0), CustomName: "Deck"),
                new(SocketKind.Seat, new(0, -4.3f, 0), new(0, 180, 0), Joint.Stick, CustomName: "Swing"),
            ],
        };
    }

    void Draw(MeshBuilder mesh)
    {
        DrawTrunkAndBranches(mesh);
        DrawFoliage(mesh);
        DrawDeck(mesh);
        mesh.DrawAt(new(-.9f, DeckHeight - .1f, 0), DrawHut);
        DrawRailing(mesh);
        // Draw a ladder that leans against the deck of the tree house.
        using (mesh.PushTransform(new Vector3(-2.35f, 0, -2.75f), pitch: -78))
            FireLadder.DrawLadder(mesh, length: 3.9f, width: 1, Palette.Honey);
    }

    static void DrawTrunkAndBranches(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.WithGloss(.4f);
        mesh.AddTube(segments: 14, t => 1.05f - .5f * t, new(0, -.05f, .6f), new(.1f, 2, .6f), new(0, 4.4f, .9f), new(.1f, 8, 1.3f));
        foreach (var direction in Angle.Directions(5, startAngle: 12))
            mesh.AddTube(segments: 8, t => .42f - .28f * t, new(direction.X * .5f, .9f, .6f + direction.Y * .5f),
                new(direction.X * 1.2f, .25f, .6f + direction.Y * 1.2f), new(direction.X * 1.8f, .02f, .6f + direction.Y * 1.8f));
        mesh.AddTube(segments: 10, t => .42f - .18f * t, new(0, 4.6f, 1), new(-2, 6, 1), new(-3.3f, 7.2f, .8f));
        mesh.AddTube(segments: 10, t => .42f - .18f * t, new(0, 4.3f, 1), new(2.4f, 5.4f, .9f), new(3.9f, 5.9f, .6f), new(4.6f, 5.9f, .2f));
    }

    void DrawFoliage(MeshBuilder mesh)
    {
        (float X, float Y, float Z, float Size, float Shade)[] crowns =
        [
            (0f, 9f, 1.4f, 2.5f, 0f),
            (-3.1f, 7.9f, 1.2f, 1.9f, .15f),
            (3.2f, 7.4f, 1.3f, 1.8f, .25f),
        ];
        foreach (var (x, y, z, size, shade) in crowns)
        {
            mesh.Paint = LeafColour.Mix(Palette.Lime, shade).WithGloss(.55f);
            var foliage = Angle.Directions(6, startAngle: x * 40)
                .Select(direction => new Vector4(x + direction.X * size * .6f, y + direction.Y * size * .3f, z - .2f, size * .46f));
            mesh.AddMetaballs([new(x, y, z, size * .62f), .. foliage], blendDistance: .15f, detail: 11);
        }
    }

    void DrawDeck(MeshBuilder mesh) => mesh.DrawInRow(count: 7, spacing: .86f, board =>
    {
        mesh.Paint = WallColour.Mix(Palette.Cocoa, .2f + board % 2 * .12f).WithGloss(.4f);
        mesh.AddBox(0, DeckHeight - .2f, -.3f, new(.83f, .24f, 3.4f), edgeRadius: .08f, steps: 1);
    });

    void DrawHut(MeshBuilder mesh)
    {
        const float HalfWidth = 1.75f, EavesHeight = 3.1f;
        var wall = mesh.RoundedOutline(.12f,
            new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, EavesHeight), new(0, 4.4f), new(-HalfWidth, EavesHeight));
        var doorway =
            mesh.CreateArchway(halfWidth: 1.15f, archStart: 1.85f, mesh.GetStepCount(8, min: 4), bottom: .12f, cornerRadius: .04f);
        mesh.Paint = WallColour.WithGloss(.4f);
        mesh.AddExtruded(new(0, 0, -.9f), wall, thickness: .26f, edgeRadius: .09f, doorway);
        mesh.AddExtruded(new(0, 0, 1.1f), wall, thickness: .26f, edgeRadius: .09f);
        mesh.ForBothSides(1.62f, x => mesh.AddStandingBox(x, 0, .1f, new(.24f, EavesHeight, 2), edgeRadius: .08f, steps: 1));
        mesh.Paint = RoofColour.WithGloss(.5f);
        using (mesh.PushTransform(0, 0, .05f))
            mesh.AddRidgeRoof(eaves: new(2.25f, 2.65f), ridge: 4.32f, thickness: .34f, length: 2.9f, cornerRadius: .1f, edgeRadius: .12f);
    }

    static void DrawRailing(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        foreach (float x in stackalloc[] { 1.15f, 1.95f, 2.8f })
            mesh.AddTube(radius: .09f, segments: 7, new(x, DeckHeight, -1.9f), new(x, DeckHeight + 1.1f, -1.9f));
        mesh.AddTube(radius: .1f, segments: 7, new(1.1f, DeckHeight + 1.1f, -1.9f), new(2.85f, DeckHeight + 1.1f, -1.9f));
        mesh.AddTube(radius: .1f, segments: 7, new(2.85f, DeckHeight + 1.1f, -1.9f), new(2.85f, DeckHeight + 1.1f, 1));
    }

    static void DrawSwing(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Straw;
        foreach (float x in stackalloc[] { -.8f, .8f })
            mesh.AddTube(radius: .05f, segments: 6, new(x * .6f, .15f, 0), new(x, -4.35f, 0));
        mesh.Paint = Palette.Poppy;
        mesh.AddBox(0, -4.4f, 0, new(1.9f, .18f, .85f), edgeRadius: .08f);
    }
}
