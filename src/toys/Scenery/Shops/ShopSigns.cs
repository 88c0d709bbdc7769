namespace Toybox.Toys.Scenery;

/// <summary>Draws large signs for the roofs of shops, in the shape of the goods that they sell. Each sign stands on the origin.</summary>
public static class ShopSigns
{
    /// <summary>Adds an ice cream cone with two scoops to the mesh.</summary>
    public static void DrawIceCream(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Straw.Mix(Palette.Carrot, .4f).WithGloss(.5f);
        mesh.AddRevolved(segments: 20, edgeRadius: .06f, new(0, 0), new(.1f, 0), new(.62f, 1.25f), new(.66f, 1.35f), new(0, 1.35f));
        mesh.Paint = Palette.Blossom;
        mesh.AddSphere(new(0, 1.6f, 0), radius: .66f, detail: 7);
        mesh.Paint = Palette.Milk;
        mesh.AddSphere(new(0, 2.35f, 0), radius: .5f, detail: 7);
        mesh.Paint = Palette.Poppy;
        mesh.AddSphere(new(.05f, 2.95f, 0), radius: .2f, detail: 4);
    }

    /// <summary>Draws a loaf of bread with slashes in its crust.</summary>
    public static void DrawBread(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Carrot.Mix(Palette.Cocoa, .35f).WithGloss(.6f);
        mesh.AddMetaballs([new(-.75f, .5f, 0, .52f), new(0, .58f, 0, .62f), new(.75f, .5f, 0, .52f)], blendDistance: .3f,
            detail: 9, floor: 0);
        mesh.Paint = Palette.Straw.WithGloss(.4f);
        foreach (float x in stackalloc[] { -.7f, 0, .7f })
            mesh.AddTube(segments: 8, t => .05f + .09f * MathF.Sin(t * MathF.PI),
                new(x - .18f, .92f, -.42f), new(x, 1.16f - .1f * MathF.Abs(x), 0), new(x + .18f, .92f, .42f));
    }

    public static void DrawApple(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        mesh.AddMetaballs([new(-.3f, .85f, 0, .72f), new(.3f, .85f, 0, .72f), new(0, .7f, 0, .72f)], blendDistance: .15f,
            detail: 10, floor: 0);
        mesh.Paint = Palette.Cocoa;
        mesh.AddTube(radius: .07f, segments: 7, new(0, 1.3f, 0), new(.04f, 1.6f, 0), new(.14f, 1.85f, 0));
        mesh.Paint = Palette.Leaf;
        using (mesh.PushTransform(new Vector3(.42f, 1.68f, 0), roll: 25)) mesh.AddSphere(default, new Vector3(.34f, .09f, .18f), detail: 5);
    }

    /// <summary>Adds a parcel with a bow to the mesh.</summary>
    public static void DrawParcel(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Straw.Mix(Palette.Carrot, .35f).WithGloss(.3f);
        mesh.AddStandingBox(new(1.3f, 1, 1.1f), edgeRadius: .1f);
        mesh.Paint = Palette.Poppy.WithGloss(.6f);
        mesh.AddBox(0, .5f, 0, new(.24f, 1.04f, 1.14f), edgeRadius: .03f, steps: 1);
        mesh.AddBox(0, .5f, 0, new(1.34f, 1.04f, .24f), edgeRadius: .03f, steps: 1);
        mesh.ForBothSides(.2f, x => mesh.AddSphere(new(x, 1.1f, 0), new Vector3(.2f, .12f, .12f), detail: 4));
    }

    public static void DrawHoneyPot(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        mesh.AddRevolved(segments: 22, edgeRadius: .12f,
            new(0, 0), new(.6f, 0), new(.85f, .45f), new(.8f, .95f), new(.6f, 1.2f), new(0, 1.2f));
        mesh.Paint = Palette.Milk;
        mesh.AddRevolved(new(0, 1.12f, 0), segments: 22, edgeRadius: .08f, new(.55f, 0), new(.74f, 0), new(.74f, .2f), new(0, .22f));
        mesh.Paint = Palette.Carrot;
        mesh.AddTube(radius: .09f, segments: 8, new(.1f, 1.2f, 0), new(.5f, 1.95f, 0));
        mesh.AddSphere(new(0, 1.33f, 0), new Vector3(.5f, .1f, .5f), detail: 5);
    }
}
