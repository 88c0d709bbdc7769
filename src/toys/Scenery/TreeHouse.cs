namespace Toybox.Toys.Scenery;

/// <summary>3D model of a tree house with a deck, a ladder and a swing.</summary>
sealed record TreeHouse(Colour LeafColour, Colour WallColour, Colour RoofColour)
{
    const Joint Swing = Joint.Stick;
    const float DeckHeight = 3.6f;

    // Height of the middle of the swing's seat, relative to the branch from which it hangs.
    const float SwingSeatY = -4.4f;

    public Toy CreateToy()
    {
        var model = ToyRig.Create(Draw);
        model.AddMovingPart(Swing, new(4, 5.75f, .4f), DrawSwing);
        return new()
        {
            Name = "Tree house",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets =
            [
                new(SocketKind.Stand, new(-.9f, DeckHeight, -.2f), new(0, 180, 0), CustomName: "Hut"),
                new(SocketKind.Stand, new(1.9f, DeckHeight, -1), new(0, 180, 0), CustomName: "Deck"),
                new(SocketKind.Seat, new(0, SwingSeatY + .1f, 0), new(0, 180, 0), Swing, CustomName: "Swing"),
            ],
        };
    }

    void Draw(MeshBuilder mesh)
    {
        new TreeHouseTree(LeafColour).Draw(mesh);
        DrawDeck(mesh);
        mesh.DrawAt(new(-.9f, DeckHeight - .1f, 0), DrawHut);
        DrawRailing(mesh);
        // Draw a ladder that leans against the deck of the tree house.
        using (mesh.PushTransform(new Vector3(-2.35f, 0, -2.75f), pitch: -78))
            FireLadder.DrawLadder(mesh, length: 3.9f, width: 1, Palette.Honey);
    }

    void DrawDeck(MeshBuilder mesh) => mesh.DrawInRow(count: 7, spacing: .86f, board =>
    {
        mesh.Paint = WallColour.Mix(Palette.Cocoa, .2f + board % 2 * .12f).WithGloss(.4f);
        mesh.AddBox(0, DeckHeight - .2f, -.3f, size: new(.83f, .24f, 3.4f), edgeRadius: .08f, steps: 1);
    });

    void DrawHut(MeshBuilder mesh)
    {
        const float HalfWidth = 1.75f, EavesHeight = 3.1f;
        var wall = mesh.RoundedOutline(radius: .12f,
            new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, EavesHeight), new(0, 4.4f), new(-HalfWidth, EavesHeight));
        var doorway =
            mesh.CreateArchway(halfWidth: 1.15f, archStart: 1.85f, mesh.GetStepCount(8, min: 4), bottom: .12f, cornerRadius: .04f);
        mesh.Paint = WallColour.WithGloss(.4f);
        mesh.AddExtruded(new(0, 0, -.9f), wall, thickness: .26f, edgeRadius: .09f, doorway);
        mesh.AddExtruded(new(0, 0, 1.1f), wall, thickness: .26f, edgeRadius: .09f);
        mesh.ForBothSides(1.62f, x => mesh.AddStandingBox(x, 0, .1f, size: new(.24f, EavesHeight, 2), edgeRadius: .08f, steps: 1));
        mesh.Paint = RoofColour.WithGloss(.5f);
        using (mesh.PushTransform(0, 0, .05f))
            mesh.AddRidgeRoof(eaves: new(2.25f, 2.65f), ridge: 4.32f, thickness: .34f, length: 2.9f, cornerRadius: .1f, edgeRadius: .12f);
    }

    static void DrawRailing(MeshBuilder mesh)
    {
        const float HandrailY = DeckHeight + 1.1f, FrontZ = -1.9f;
        Vector3 corner = new(2.85f, HandrailY, FrontZ);
        mesh.Paint = Palette.Milk;
        float[] postPositions = [1.15f, 1.95f, 2.8f];
        foreach (float x in postPositions)
            mesh.AddPole(radius: .09f, bottom: DeckHeight, top: HandrailY, segments: 7, x, z: FrontZ);
        mesh.AddTube(radius: .1f, segments: 7, corner with { X = 1.1f }, corner);
        mesh.AddTube(radius: .1f, segments: 7, corner, corner with { Z = 1 });
    }

    static void DrawSwing(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Straw;
        mesh.ForBothSides(.8f, x => mesh.AddTube(radius: .05f, segments: 6, new(x * .6f, .15f, 0), new(x, SwingSeatY + .05f, 0)));
        mesh.Paint = Palette.Poppy;
        mesh.AddBox(0, SwingSeatY, 0, size: new(1.9f, .18f, .85f), edgeRadius: .08f);
    }
}
