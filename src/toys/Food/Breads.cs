namespace Toybox.Toys.Food;

/// <summary>Models of bread and pastry, about two units wide. The methods of <see cref="Toy"/> scale them down.</summary>
static class Breads
{
    internal static readonly Colour Crust = Palette.Carrot.Mix(Palette.Cocoa, .38f);
    internal static readonly Colour Golden = Palette.Carrot.Mix(Palette.Straw, .45f).Mix(Palette.Cocoa, .12f);
    internal static readonly Colour Crumb = Palette.Straw.Mix(Palette.Milk, .5f);
    internal static readonly Colour Toasted = Palette.Straw.Mix(Palette.Carrot, .38f);

    /// <summary>Draws a slice of bread that stands upright, with its cut side facing the camera.</summary>
    public static void DrawSlice(MeshBuilder mesh, Colour crust, Colour crumb)
    {
        mesh.SetPaint(crust.WithGloss(.2f)).AddExtruded(CreateSliceOutline(mesh, inset: 0), thickness: .36f, edgeRadius: .1f);
        mesh.SetPaint(crumb.WithGloss(.1f)).AddExtruded(CreateSliceOutline(mesh, inset: .13f), thickness: .42f, edgeRadius: .04f);
    }

    static Outline CreateSliceOutline(MeshBuilder mesh, float inset) =>
        mesh.RoundedOutline(.2f, new(-.82f + inset, inset), new(.82f - inset, inset), new(.82f - inset, 1.15f), new(1 - inset, 1.35f),
            new(.95f - inset, 1.78f - inset), new(.5f, 2 - inset), new(-.5f, 2 - inset), new(-.95f + inset, 1.78f - inset),
            new(-1 + inset, 1.35f), new(-.82f + inset, 1.15f));

    // Returns the shape of a slice of bread that lies flat with its top at the back.
    static Shape CreateFlatSlice(float height, float inset)
    {
        float rounding = MathF.Min(height, .12f);
        return Sdf.SmoothUnion(.12f, Sdf.Box(.84f - inset, height, .95f - inset, rounding),
            Sdf.Box(1 - inset, height, .36f - inset * .5f, rounding).At(0, 0, .6f));
    }

    /// <summary>Creates a slice of toast that lies flat.</summary>
    /// <param name="spread">Colour of the butter, jam or honey on the toast, or null for none.</param>
    public static Model CreateToast(Colour? spread, int bites)
    {
        var slice = CreateFlatSlice(height: .2f, inset: 0).At(0, .2f, 0);
        PaintRegion toastedSide = new(Sdf.SmoothUnion(0, CreateFlatSlice(height: 3, inset: .14f)), Toasted.WithGloss(.1f));
        FoodPart toast = new(slice, Crust.WithGloss(.2f), Crumb.WithGloss(.1f), [toastedSide]);
        FoodPart[] parts = spread is { } colour ? [toast, CreateSpread(colour)] : [toast];
        return FoodModel.Create(parts, Bites.FromRim(bites, radius: 1.05f));

        static FoodPart CreateSpread(Colour colour)
        {
            var blob = Sdf.SmoothUnion(.2f, Sdf.Ellipsoid(.62f, .1f, .7f), Sdf.Ellipsoid(.35f, .1f, .3f).At(.4f, 0, .35f),
                Sdf.Ellipsoid(.3f, .1f, .3f).At(-.35f, 0, -.45f));
            return new(blob.At(0, .42f, .05f), colour, CellSize: .07f);
        }
    }

    /// <summary>Draws a tin loaf with its first slice cut off.</summary>
    public static void DrawLoaf(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(.3f, 0, 0), yaw: 90))
        {
            mesh.SetPaint(Crust.WithGloss(.35f)).AddExtruded(CreateSliceOutline(mesh, inset: 0), thickness: 2.6f, edgeRadius: .2f);
            using (mesh.PushTransform(0, 0, -1.27f))
                mesh.SetPaint(Crumb.WithGloss(.1f)).AddExtruded(CreateSliceOutline(mesh, inset: .12f), thickness: .12f, edgeRadius: .03f);
        }
        using (mesh.PushTransform(new Vector3(-1.55f, .17f, 0), yaw: 90, roll: 0)) DrawSlice(mesh, Crust, Crumb);
        mesh.SetPaint(Crumb.Mix(Crust, .3f).WithGloss(.2f));
        if (mesh.Level != DetailLevel.Far)
            for (int i = 0; i < 3; i++)
                using (mesh.PushTransform(new Vector3(-.45f + i * .75f, 1.97f, 0), yaw: 25))
                    mesh.AddBox(new(.14f, .08f, 1), edgeRadius: .035f);
    }

    /// <summary>Creates a baguette that lies along the x axis.</summary>
    public static Model CreateBaguette(int bites)
    {
        var loaf = Sdf.Capsule(new(-1.65f, .45f, 0), new(1.65f, .45f, 0), radius: .4f, endRadius: .4f)
            .UnionWith(.5f, Sdf.Ellipsoid(1.5f, .5f, .52f).At(0, .48f, 0));
        var dough = new FoodPart(loaf, Golden.Mix(Crust, .3f).WithGloss(.35f), Crumb.WithGloss(.1f));
        return FoodModel.Create([dough], Bites.FromBall(bites, centre: new(0, .5f, 0), halfSize: new(1.6f, .5f, .5f)), DrawCuts);

        void DrawCuts(MeshBuilder mesh)
        {
            const int CutCount = 5;
            if (bites > 0) return;
            mesh.SetPaint(Crumb.Mix(Golden, .35f).WithGloss(.2f));
            for (int i = 0; i < CutCount; i++)
                using (mesh.PushTransform(new Vector3((i - CutCount / 2) * .62f, .955f, 0), yaw: 48))
                    mesh.AddSphere(default, new Vector3(.1f, .07f, .42f), detail: 4);
        }
    }

    /// <summary>Creates a round roll with a cross cut into its crust.</summary>
    public static Model CreateRoll(int bites)
    {
        var roll = Sdf.Ellipsoid(1.05f, .75f, 1.05f).At(0, .62f, 0)
            .IntersectedWith(.2f, Sdf.HalfSpace(-Vector3.UnitY, height: 0))
            .SubtractedBy(.1f, Sdf.Box(.8f, .1f, .05f, cornerRadius: .04f).At(0, 1.38f, 0))
            .SubtractedBy(.1f, Sdf.Box(.05f, .1f, .8f, cornerRadius: .04f).At(0, 1.38f, 0));
        var dough = new FoodPart(roll, Golden.WithGloss(.35f), Crumb.WithGloss(.1f));
        return FoodModel.Create([dough], Bites.FromBall(bites, centre: new(0, .7f, 0), halfSize: new(1, .7f, 1)));
    }

    /// <summary>Creates a croissant with both ends towards the camera.</summary>
    public static Model CreateCroissant(int bites)
    {
        // Model the right half of the croissant, and mirror it.
        Shape[] rolls = [.. Enumerable.Range(0, 4).Select(i =>
        {
            var direction = Angle.Direction(90 - i * 22);
            float thickness = .56f - i * .09f;
            return Sdf.Ellipsoid(thickness * .95f, thickness, thickness * 1.05f).Rotated(y: i * 22)
                .At(direction.X * 1.12f, thickness * .92f, direction.Y * 1.12f - .9f);
        })];
        FoodPart dough = new(Sdf.SmoothUnion(.1f, rolls).Mirrored(), Golden.WithGloss(.45f), Crumb.WithGloss(.1f), CellSize: .1f);
        return FoodModel.Create([dough], Bites.FromBall(bites, centre: new(0, .5f, .1f), halfSize: new(.9f, .5f, .5f)));
    }

    /// <summary>Draws an upright pretzel.</summary>
    public static void DrawPretzel(MeshBuilder mesh)
    {
        mesh.SetPaint(Crust.WithGloss(.6f));
        Vector3[] ring = [new(.62f, .34f, -.16f), new(.1f, .82f, -.18f), new(-.5f, 1.25f, -.04f), new(-1, 1.1f, 0),
            new(-1.12f, .66f, .02f), new(-.7f, .26f, .04f), new(0, .2f, .06f), new(.7f, .26f, .04f), new(1.12f, .66f, .02f),
            new(1, 1.1f, 0), new(.5f, 1.25f, .04f), new(-.1f, .82f, .14f), new(-.62f, .34f, -.12f)];
        mesh.AddTube(segments: 12, t => .15f + .07f * MathF.Sin(t * MathF.PI), Drawing.CreateCatmullRomCurve(ring, mesh.GetStepCount(4)));
        if (mesh.Level != DetailLevel.Far) DrawSalt(mesh, ring);
    }

    static void DrawSalt(MeshBuilder mesh, Vector3[] ring)
    {
        mesh.SetPaint(Palette.Milk);
        foreach (int i in (ReadOnlySpan<int>)[2, 4, 6, 8, 10])
            mesh.AddSphere(ring[i] + new Vector3(0, .05f, -.2f), radius: .05f, detail: 2);
    }

    public static Model CreateBagel(int bites)
    {
        var dough = new FoodPart(Sdf.Torus(radius: .68f, tubeRadius: .42f).At(0, .42f, 0), Golden.WithGloss(.45f), Crumb.WithGloss(.1f));
        return FoodModel.Create([dough], Bites.FromRim(bites, radius: 1), DrawSeeds);

        void DrawSeeds(MeshBuilder mesh)
        {
            if (bites > 0 || mesh.Level == DetailLevel.Far) return;
            mesh.SetPaint(Palette.Milk.Mix(Palette.Honey, .3f));
            (float Radius, float Height)[] rings = [(.6f, .79f), (.72f, .83f), (.84f, .79f)];
            foreach (var (i, direction) in Angle.Directions(16).Index())
            {
                var (radius, height) = rings[i % rings.Length];
                mesh.AddSphere((direction * radius).AtHeight(height), new Vector3(.06f, .03f, .04f), detail: 2);
            }
        }
    }
}
