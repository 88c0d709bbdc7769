namespace Mobbi.Farm;

/// <summary>3D model of the scarecrow in the strawberry patch: a smiling straw man on a pole, with a shirt, scarf and hat.</summary>
static class Scarecrow
{
    const float ShoulderHeight = 4.8f;
    const float HeadHeight = 6.1f;

    static readonly Colour straw = Palette.Straw.Mix(Palette.Honey, .4f);

    public static readonly Toy Toy = new()
    {
        Name = "Scarecrow",
        CollisionShapes = [CollisionShape.Box(new(4, 4, .8f), new(0, 5.2f, 0))],
        Model = Model.Create(Draw),
    };

    static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .3f)).AddTube(radius: .16f, segments: 8, new(0, 0, 0), new(0, 5, 0));
        DrawLooseStraw(mesh);
        DrawShirt(mesh);
        DrawScarf(mesh);
        mesh.DrawAt(new(0, HeadHeight, 0), DrawHead);
        using var top = mesh.PushTransform(new Vector3(0, HeadHeight + .55f, 0), roll: -6);
        DrawHat(mesh);
    }

    /// <summary>Adds the straw sticking out of the sleeves and the shirt to the mesh.</summary>
    static void DrawLooseStraw(MeshBuilder mesh)
    {
        mesh.Paint = straw;
        mesh.ForBothSides(2.1f, cuffX =>
        {
            for (int i = -2; i <= 2; i++) DrawStalk(mesh, new(cuffX, 4.75f, 0), new(cuffX * 1.32f, 4.6f + i * .2f, -.05f * i));
        });
        for (int i = -3; i <= 3; i++) DrawStalk(mesh, new(i * .17f, 2.8f, -.1f), new(i * .24f, 2.25f, -.2f));

        static void DrawStalk(MeshBuilder mesh, Vector3 start, Vector3 end) => mesh.AddTube(radius: .07f, segments: 5, start, end);
    }

    static void DrawShirt(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .25f);
        mesh.AddRevolved(new(0, 2.7f, 0), segments: 24, edgeRadius: .08f,
            new(0, 0), new(.95f, 0), new(.75f, 2.1f), new(.3f, 2.5f), new(0, 2.5f));
        mesh.ForBothSides(1, side => mesh.AddTube(10, t => .36f + .1f * t,
            new(side * .4f, ShoulderHeight, 0), new(side * 2.2f, ShoulderHeight - .05f, 0)));
        // Patch on the chest.
        mesh.SetPaint(Palette.Poppy).AddBox(.35f, 3.5f, -.84f, new(.6f, .55f, .1f), edgeRadius: .04f);
    }

    static void DrawScarf(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Poppy).AddRevolved(new(0, ShoulderHeight + .25f, 0), segments: 22, edgeRadius: .06f,
            new(.3f, 0), new(.62f, 0), new(.55f, .3f), new(.3f, .3f));

    static void DrawHead(MeshBuilder mesh)
    {
        var cloth = Palette.Straw.Mix(Palette.Carrot, .1f).Mix(Palette.Milk, .5f);
        mesh.SetPaint(cloth).AddSphere(default, new Vector3(1, .92f, .9f), detail: 8);
        mesh.Paint = Palette.Night;
        mesh.ForBothSides(.36f, x => mesh.AddSphere(new(x, .1f, -.84f), new Vector3(.12f, .15f, .06f), detail: 5));
        mesh.SetPaint(Palette.Carrot).AddSphere(new(0, -.12f, -.95f), radius: .13f, detail: 5);
        mesh.SetPaint(Palette.Cocoa).AddTube(radius: .045f, segments: 6,
            new(-.4f, -.28f, -.84f), new(-.2f, -.44f, -.87f), new(.2f, -.44f, -.87f), new(.4f, -.28f, -.84f));
        mesh.Paint = Palette.Blossom;
        mesh.ForBothSides(.6f, x => mesh.AddSphere(new(x, -.18f, -.72f), new Vector3(.16f, .12f, .05f), detail: 4));
    }

    static void DrawHat(MeshBuilder mesh)
    {
        mesh.SetPaint(straw).AddRevolved(segments: 26, edgeRadius: .08f,
            new(0, 0), new(1.75f, -.12f), new(1.7f, .08f), new(.95f, .16f), new(.8f, .85f), new(0, 1));
        mesh.SetPaint(Palette.Poppy).AddRevolved(new(0, .14f, 0), segments: 26, edgeRadius: .04f,
            new(.9f, 0), new(1, 0), new(.94f, .3f), new(.86f, .3f));
    }
}
