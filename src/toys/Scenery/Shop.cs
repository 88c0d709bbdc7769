namespace Toybox.Toys.Scenery;

/// <summary>3D model of a shop with an open front. A figure can stand behind the counter as the shopkeeper.</summary>
/// <param name="StripeColour">Colour of the counter, and of the stripes on the awning.</param>
/// <param name="Wares">Products on the counter and on the shelves.</param>
sealed record Shop(string Name, Colour WallColour, Colour StripeColour, Action<MeshBuilder> DrawSign, Wares Wares)
{
    const float Width = 6;
    const float Depth = 3.6f;
    const float Height = 4.9f;
    const float FrontZ = -Depth / 2;
    const float BackZ = Depth / 2;
    const float FloorHeight = .08f;
    const float CounterHeight = 1.2f;

    static readonly Paint white = Palette.Milk.WithGloss(.6f);

    public Toy CreateToy() => new()
    {
        Name = Name,
        Model = Model.Create(Draw),
        Sockets =
        [
            new(SocketKind.Stand, new(0, FloorHeight, .35f), new(0, 180, 0), CustomName: "Seller"),
            new(SocketKind.Hold, new(-1.2f, CounterHeight, FrontZ), CustomName: "Counter"),
        ],
        Lamps = [(new(0, 3, -2.3f), 2)],
    };

    void Draw(MeshBuilder mesh)
    {
        DrawWalls(mesh);
        DrawCounter(mesh);
        DrawShelves(mesh);
        mesh.Paint = Palette.Straw.Mix(Palette.Honey, .3f).WithGloss(.2f);
        mesh.AddStandingBox(new(Width - .6f, FloorHeight, Depth - .4f), edgeRadius: .03f, steps: 1);
        using (mesh.PushTransform(0, CounterHeight, FrontZ - .02f)) DrawWares(mesh, Wares.Count, Wares.Spacing);
        using (mesh.PushTransform(0, Height - .18f, FrontZ - .1f)) mesh.AddAwning(Width + .2f, depth: 1.25f, stripeCount: 9, StripeColour);
        using (mesh.PushTransform(new Vector3(0, Height + .3f, -.4f), scale: 1.15f)) DrawSign(mesh);
    }

    void DrawWalls(MeshBuilder mesh)
    {
        const float HalfWidth = Width / 2;
        mesh.Paint = WallColour.WithGloss(.45f);
        mesh.AddStandingBox(0, 0, BackZ - .15f, size: new(Width, Height, .3f), edgeRadius: .1f);
        foreach (float side in Drawing.BothSides)
        {
            mesh.AddStandingBox(side * (HalfWidth - .16f), 0, 0, size: new(.32f, Height, Depth), edgeRadius: .1f);
            mesh.AddStandingBox(side * (HalfWidth - .35f), 0, FrontZ + .05f, size: new(.7f, Height, .36f), edgeRadius: .12f);
        }
        mesh.AddStandingBox(0, Height - .7f, FrontZ + .05f, size: new(Width, .7f, .36f), edgeRadius: .12f);
        mesh.Paint = white;
        mesh.AddStandingBox(0, Height - .05f, 0, size: new(Width + .35f, .4f, Depth + .35f), edgeRadius: .14f);
    }

    void DrawCounter(MeshBuilder mesh)
    {
        const float TopThickness = .18f;
        mesh.Paint = StripeColour;
        mesh.AddStandingBox(0, 0, FrontZ + .2f, size: new(Width - 1.2f, 1.05f, .7f), edgeRadius: .12f);
        mesh.Paint = white;
        mesh.AddStandingBox(0, CounterHeight - TopThickness, FrontZ + .1f, size: new(Width - 1, TopThickness, 1), edgeRadius: .08f);
    }

    void DrawShelves(MeshBuilder mesh)
    {
        const float BoardThickness = .14f;
        // The interior of the shop is bright and luminous, because little light reaches it.
        mesh.Paint = Palette.Carrot.Mix(Palette.Milk, .6f).WithGlow(.35f).WithGloss(.1f);
        mesh.AddStandingBox(0, .1f, BackZ - .34f, size: new(Width - .7f, Height - .3f, .1f), edgeRadius: .03f, steps: 1);
        mesh.ForBothSides(1.85f, x =>
        {
            using var _ = mesh.PushTransform(x, 2.35f, BackZ - .75f);
            mesh.Paint = white;
            mesh.AddStandingBox(new(1.5f, BoardThickness, .7f), edgeRadius: .05f, steps: 1);
            using (mesh.PushTransform(new Vector3(0, BoardThickness, 0), scale: .8f)) DrawWares(mesh, count: 2, spacing: .9f);
        });
    }

    /// <summary>Draws a row of products. Omitted at the lowest level of detail.</summary>
    void DrawWares(MeshBuilder mesh, int count, float spacing)
    {
        if (mesh.Level != DetailLevel.Far) mesh.DrawInRow(count, spacing, i => Wares.Draw(mesh, i));
    }
}
