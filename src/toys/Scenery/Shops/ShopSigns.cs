namespace Toybox.Toys.Scenery;

/// <summary>3D models of large rooftop shop signs, shaped like the products of the shop. Each sign stands on the origin.</summary>
public static class ShopSigns
{
    /// <summary>Adds an ice cream cone with two scoops to the mesh.</summary>
    public static void DrawIceCream(MeshBuilder mesh)
    {
        const float ConeHeight = 1.35f, LowerScoopRadius = .66f;
        Vector2[] cone = [new(0, 0), new(.1f, 0), new(.62f, ConeHeight - .1f), new(LowerScoopRadius, ConeHeight), new(0, ConeHeight)];
        mesh.Paint = Palette.Straw.Mix(Palette.Carrot, .4f).WithGloss(.5f);
        mesh.AddRevolved(segments: 20, edgeRadius: .06f, cone);
        mesh.Paint = Palette.Blossom;
        mesh.AddSphere(new(0, ConeHeight + .25f, 0), LowerScoopRadius, detail: 7);
        mesh.Paint = Palette.Milk;
        mesh.AddSphere(new(0, ConeHeight + 1, 0), radius: .5f, detail: 7);
        mesh.Paint = Palette.Poppy;
        mesh.AddSphere(new(.05f, ConeHeight + 1.6f, 0), radius: .2f, detail: 4);
    }

    /// <summary>Draws a loaf of bread with a scored crust.</summary>
    public static void DrawBread(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Carrot.Mix(Palette.Cocoa, .35f).WithGloss(.6f);
        Vector4[] loaf = [new(-.75f, .5f, 0, .52f), new(0, .58f, 0, .62f), new(.75f, .5f, 0, .52f)];
        mesh.AddMetaballs(loaf, blendDistance: .3f, detail: 9, floor: 0);
        mesh.Paint = Palette.Straw.WithGloss(.4f);
        float[] slashPositions = [-.7f, 0, .7f];
        foreach (float x in slashPositions) DrawSlash(x);

        void DrawSlash(float x)
        {
            const float Slant = .18f, HalfLength = .42f, EndY = .92f;
            Vector3 middle = new(x, 1.16f - .1f * MathF.Abs(x), 0);
            mesh.AddTube(segments: 8, t => .05f + .09f * MathF.Sin(t * MathF.PI),
                new(x - Slant, EndY, -HalfLength), middle, new(x + Slant, EndY, HalfLength));
        }
    }

    public static void DrawApple(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        Vector4[] flesh = [new(-.3f, .85f, 0, .72f), new(.3f, .85f, 0, .72f), new(0, .7f, 0, .72f)];
        mesh.AddMetaballs(flesh, blendDistance: .15f, detail: 10, floor: 0);
        mesh.Paint = Palette.Cocoa;
        mesh.AddTube(radius: .07f, segments: 7, new(0, 1.3f, 0), new(.04f, 1.6f, 0), new(.14f, 1.85f, 0));
        mesh.Paint = Palette.Leaf;
        using (mesh.PushTransform(new Vector3(.42f, 1.68f, 0), roll: 25)) mesh.AddSphere(default, radii: new(.34f, .09f, .18f), detail: 5);
    }

    /// <summary>Adds a parcel with a bow to the mesh.</summary>
    public static void DrawParcel(MeshBuilder mesh)
    {
        const float Width = 1.3f, Height = 1, Depth = 1.1f;
        // The ribbon stands out a little from the paper on all sides.
        const float RibbonWidth = .24f, RibbonHeight = Height + .04f, RibbonDepth = Depth + .04f, RibbonLength = 1.34f;
        mesh.Paint = Palette.Straw.Mix(Palette.Carrot, .35f).WithGloss(.3f);
        mesh.AddStandingBox(new(Width, Height, Depth), edgeRadius: .1f);
        mesh.Paint = Palette.Poppy.WithGloss(.6f);
        mesh.AddBox(0, Height / 2, 0, size: new(RibbonWidth, RibbonHeight, RibbonDepth), edgeRadius: .03f, steps: 1);
        mesh.AddBox(0, Height / 2, 0, size: new(RibbonLength, RibbonHeight, RibbonWidth), edgeRadius: .03f, steps: 1);
        mesh.ForBothSides(.2f, x => mesh.AddSphere(new(x, Height + .1f, 0), radii: new(.2f, .12f, .12f), detail: 4));
    }

    public static void DrawHoneyPot(MeshBuilder mesh)
    {
        const float PotHeight = 1.2f;
        Vector2[] pot = [new(0, 0), new(.6f, 0), new(.85f, .45f), new(.8f, .95f), new(.6f, PotHeight), new(0, PotHeight)];
        Vector2[] rim = [new(.55f, 0), new(.74f, 0), new(.74f, .2f), new(0, .22f)];
        mesh.Paint = Palette.Honey;
        mesh.AddRevolved(segments: 22, edgeRadius: .12f, pot);
        mesh.Paint = Palette.Milk;
        mesh.AddRevolved(new(0, PotHeight - .08f, 0), segments: 22, edgeRadius: .08f, rim);
        mesh.Paint = Palette.Carrot;
        mesh.AddTube(radius: .09f, segments: 8, new(.1f, PotHeight, 0), new(.5f, 1.95f, 0));
        mesh.AddSphere(new(0, PotHeight + .13f, 0), radii: new(.5f, .1f, .5f), detail: 5);
    }
}
