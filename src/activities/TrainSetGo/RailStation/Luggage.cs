namespace Mobbi.TrainSetGo;

/// <summary>Models of six pieces of luggage. They have flat lids, so that they can be stacked, and face +z.</summary>
static class Luggage
{
    static readonly Paint brass = Palette.Honey;
    static readonly Paint leather = Palette.Cocoa.WithGloss(.4f);

    public static readonly (Toy Toy, Vector3 Size)[] All =
    [
        Piece("Trunk", new(2.2f, 1.25f, 1.3f), AddTrunk),
        Piece("Hat box", new(1.5f, 1.1f, 1.4f), AddHatBox),
        Piece("Suitcase", new(2.15f, .9f, 1.35f), static (mesh, size) => AddCase(mesh, size, Palette.Poppy, Palette.Milk, leather)),
        Piece("Kit bag", new(2, 1.1f, 1.15f), AddKitBag),
        Piece("Hamper", new(1.85f, 1.1f, 1.25f), AddHamper),
        Piece("Spotted case", new(1.55f, 1.2f, 1.05f), AddSpottedCase),
    ];

    static (Toy, Vector3) Piece(string name, Vector3 size, Action<MeshBuilder, Vector3> draw) =>
        (new() { Name = name, Model = Model.Create(mesh => draw(mesh, size)), CollisionShapes = [] }, size);

    /// <summary>Draws a suitcase with a seam below the lid.</summary>
    /// <param name="straps">Colour of the straps, or null for none.</param>
    static void AddCase(MeshBuilder mesh, Vector3 size, Colour colour, Paint seam, Paint? straps = null)
    {
        float lid = size.Y * .68f;
        float front = size.Z / 2;
        mesh.SetPaint(colour).AddStandingBox(size, .22f, steps: 3);
        mesh.SetPaint(seam).AddBox(0, lid, 0, new(size.X + .05f, .1f, size.Z + .05f), .05f);
        mesh.SetPaint(brass).AddTube(.07f, 7, new(-.3f, lid, front), new(-.24f, lid - .08f, front + .2f),
            new(.24f, lid - .08f, front + .2f), new(.3f, lid, front));
        if (straps is not { } band) return;
        mesh.SetPaint(band).ForBothSides(.7f, x => mesh.AddStandingBox(x, -.01f, 0, new(.19f, size.Y + .03f, size.Z + .08f), .09f));
        mesh.SetPaint(brass).ForBothSides(.7f, x => mesh.AddBox(x, lid, front + .03f, new(.28f, .26f, .1f), .04f));
    }

    // Adds a trunk with a sock hanging out.
    static void AddTrunk(MeshBuilder mesh, Vector3 size)
    {
        float front = size.Z / 2 + .1f;
        AddCase(mesh, size, Palette.Ocean, leather, brass);
        mesh.SetPaint(Palette.Poppy.WithGloss(.1f))
            .AddTube(.1f, 7, new(.42f, .85f, front - .15f), new(.42f, .74f, front), new(.42f, .34f, front), new(.22f, .24f, front));
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddSphere(new(.2f, .24f, front), .115f, detail: 3);
    }

    static void AddSpottedCase(MeshBuilder mesh, Vector3 size)
    {
        AddCase(mesh, size, Palette.Plum, brass);
        foreach (var (x, y) in new[] { (-.42f, .58f), (0, .34f), (.42f, .58f) })
            mesh.SetPaint(Palette.Milk).ForBothSides(size.Z / 2, z => mesh.AddDot(new(x, y, z), new(0, 0, z), .15f));
    }

    static void AddHatBox(MeshBuilder mesh, Vector3 size)
    {
        float radius = size.X / 2;
        mesh.AddRevolvedPanels(24, Outline.RoundedOpen(.08f, 2, new(0, 0), new(radius - .05f, 0), new(radius - .05f, .85f)),
            [.. Enumerable.Range(0, 12).Select(static i => (Paint)(i % 2 == 0 ? Palette.Blossom : Palette.Milk))]);
        using (mesh.PushTransform(0, size.Y - .32f, 0))
            mesh.SetPaint(Palette.Berry.Mix(Palette.Blossom, .35f)).AddFlatDisc(radius + .03f, .32f, edge: .1f);
        mesh.SetPaint(brass).ForBothSides(.22f, x => mesh.AddSphere(new(x, .9f, radius + .02f), new Vector3(.22f, .16f, .09f), detail: 4));
        mesh.SetPaint(Palette.Carrot).AddSphere(new(0, .9f, radius + .08f), .1f, detail: 3);
    }

    static void AddKitBag(MeshBuilder mesh, Vector3 size)
    {
        float radius = size.Y / 2;
        using var _ = mesh.PushTransform(new Vector3(size.X / 2, radius, 0), roll: 90);
        mesh.SetPaint(Palette.Leaf.WithGloss(.25f)).AddFlatDisc(radius, size.X, edge: .3f, segments: 20);
        mesh.SetPaint(Palette.Milk.WithGloss(.25f)).ForBothSides(.45f,
            y => mesh.AddRevolved(new Vector3(0, size.X / 2 + y - .09f, 0), 20, .03f,
            new(0, 0), new(radius + .03f, 0), new(radius + .03f, .18f), new(0, .18f)));
    }

    static void AddHamper(MeshBuilder mesh, Vector3 size)
    {
        for (int i = 0; i < 4; i++)
            mesh.SetPaint(Palette.Straw.Mix(Palette.Carrot, i % 2 == 0 ? .65f : .4f).WithGloss(.3f))
                .AddStandingBox(0, i * .22f, 0, new(size.X - .28f + i * .07f, .25f, size.Z - .24f + i * .06f), .11f);
        // Corners of the chequered cloth.
        for (int i = 0; i < 7; i++)
            mesh.SetPaint((i % 2 == 0 ? Palette.Poppy : Palette.Milk).WithGloss(.1f))
                .AddBox((i - 3) * .26f, .8f, 0, new(.26f, .26f, size.Z + .04f), .06f, steps: 1);
        mesh.SetPaint(Palette.Carrot.WithGloss(.3f)).AddStandingBox(0, .9f, 0, new(size.X + .08f, size.Y - .9f, size.Z + .1f), .09f);
    }
}
