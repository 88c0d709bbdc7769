using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Brick shapes and models for the bird house.</summary>
static class BirdHouseToys
{
    const float Depth = 1.57f;
    const float FrameWidth = .24f;

    static readonly Colour[] petalColours = [Palette.Poppy, Palette.Honey, new(0x4F8DEB), Palette.Blossom];

    /// <summary>Brick shape with a window and a bird behind it.</summary>
    public static readonly BrickShape Window = new("Window", pegs: "oo", layers: 4, DrawWindow);

    /// <summary>3D model of the window brick's shutter, with its hinge on the left edge.</summary>
    public static readonly Model Shutter = Model.Create(DrawShutter);

    public static readonly BrickShape[] Numbers = [.. Enumerable.Range(1, 4).Select(CreateNumberBrick)];

    public static readonly BrickShape[] Flowers = [.. petalColours.Select(CreateFlowerBrick)];

    static void DrawWindow(MeshBuilder mesh, Vector2 size)
    {
        const float BeamHeight = .3f;
        mesh.ForBothSides(size.X / 2 - FrameWidth / 2, x => mesh.AddStandingBox(x, 0, 0, new(FrameWidth, size.Y, Depth), edgeRadius: .07f));
        mesh.AddStandingBox(0, 0, 0, new(size.X, BeamHeight, Depth), edgeRadius: .07f);
        mesh.AddStandingBox(0, size.Y - BeamHeight, 0, new(size.X, BeamHeight, Depth), edgeRadius: .07f);
        DrawDecoration(mesh, () =>
        {
            mesh.Paint = Palette.Night.Mix(Palette.Ocean, .35f);
            mesh.AddBox(0, size.Y / 2, .35f, new(size.X - .1f, size.Y - .2f, .2f), edgeRadius: .05f);
            DrawBirdInWindow(mesh);
        });
    }

    // Draws the parts of a brick that have their own colours, and then sets the paint to the colour of the brick again.
    static void DrawDecoration(MeshBuilder mesh, Action draw)
    {
        draw();
        mesh.Paint = Paint.Tinted;
    }

    static void DrawBirdInWindow(MeshBuilder mesh)
    {
        Vector3 eyeRadii = new(.055f, .08f, .04f);
        mesh.Paint = Palette.Honey.WithGloss(.4f);
        mesh.AddSphere(new(0, .6f, -.25f), new Vector3(.38f, .46f, .3f), detail: 8);
        mesh.Paint = Palette.Night;
        mesh.ForBothSides(.14f, x => mesh.AddSphere(new(x, .74f, -.53f), eyeRadii, detail: 4));
        mesh.Paint = Palette.Carrot;
        mesh.AddSphere(new(0, .6f, -.58f), new Vector3(.1f, .07f, .12f), detail: 4);
    }

    static void DrawShutter(MeshBuilder mesh)
    {
        const float MiddleX = .57f;
        mesh.Paint = Palette.Lagoon.Mix(Palette.Milk, .15f).WithGloss(.4f);
        mesh.AddBox(MiddleX, 0, 0, new(1.16f, 1.34f, .12f), edgeRadius: .05f);
        mesh.Paint = Palette.Milk.WithGloss(.4f);
        using var front = mesh.PushTransform(MiddleX, .04f, -.1f);
        mesh.AddModel(ParticleArt.Heart, Palette.Milk);
    }

    static BrickShape CreateNumberBrick(int number) => new($"Number {number}", pegs: "oo", layers: 2, (mesh, size) =>
    {
        mesh.AddStandingBox(new(size.X, size.Y, Depth), Grid.EdgeRadius);
        DrawDecoration(mesh, () =>
        {
            mesh.Paint = Palette.Milk.WithGloss(.4f);
            using (mesh.PushTransform(0, .14f, -Depth / 2)) mesh.AddGlyph((char)('0' + number), height: .68f, thickness: .1f);
        });
    });

    static BrickShape CreateFlowerBrick(Colour petals) => new("Flower", pegs: "oo", layers: 2, (mesh, size) =>
    {
        mesh.AddStandingBox(new(size.X, size.Y, Depth), Grid.EdgeRadius);
        DrawDecoration(mesh, () =>
        {
            using var _ = mesh.PushTransform(0, size.Y / 2, -Depth / 2 - .04f);
            mesh.Paint = petals.WithGloss(.5f);
            mesh.AddExtruded(Garden.CreatePetals(mesh, 6, inner: .2f, outer: .42f), thickness: .14f, edgeRadius: .06f);
            mesh.Paint = Palette.Milk.WithGloss(.5f);
            mesh.AddSphere(new(0, 0, -.08f), new Vector3(.15f, .15f, .09f), detail: 5);
        });
    });
}
