namespace Toybox.Toys.Furniture;

/// <summary>Draws small objects for the bathroom. Objects with a handle stand upright on it.</summary>
static class BathroomItems
{
    static readonly Model tubeBody = Model.Create(DrawTubeBody);

    public static void DrawSoap(MeshBuilder mesh, Colour soap, Colour dish)
    {
        mesh.SetPaint(dish).AddStandingBox(new(.95f, .1f, .65f), edgeRadius: .045f);
        mesh.SetPaint(dish.Mix(Palette.Milk, .4f)).AddStandingBox(0, .06f, 0, new(.8f, .08f, .5f), edgeRadius: .03f);
        mesh.SetPaint(soap.WithGloss(.6f)).AddBox(0, .26f, 0, new(.68f, .26f, .42f), edgeRadius: .12f, steps: 4);
        mesh.SetPaint(soap.Mix(Palette.Milk, .4f)).AddSphere(new(0, .38f, 0), new Vector3(.17f, .03f, .1f), detail: 4);
        DrawFoam(mesh, (.36f, .2f, -.18f, .11f), (.46f, .14f, -.08f, .07f), (.28f, .13f, -.28f, .07f), (-.38f, .17f, .14f, .08f));
    }

    public static void DrawFoam(MeshBuilder mesh, params ReadOnlySpan<(float X, float Y, float Z, float Radius)> bubbles)
    {
        mesh.Paint = Palette.Milk.Mix(Palette.Sky, .12f);
        foreach (var (x, y, z, radius) in bubbles) mesh.AddSphere(new(x, y, z), radius, detail: 4);
    }

    /// <summary>Draws a heap of soap foam, about one unit wide.</summary>
    public static void DrawFoamHeap(MeshBuilder mesh)
    {
        var random = new Random(9);
        foreach (var direction in Sdf.PointsOnSphere(mesh.Level == DetailLevel.Near ? 34 : 18, minHeight: .02f))
        {
            mesh.Paint = Palette.Milk.Mix(Palette.Sky, random.NextSingle() * .16f);
            mesh.AddSphere(new(direction.X * .4f, .08f + direction.Y * .34f, direction.Z * .4f),
                .09f + random.NextSingle() * .09f, detail: 3);
        }
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, .1f, 0), new Vector3(.42f, .34f, .42f), detail: 4);
    }

    public static void DrawPumpBottle(MeshBuilder mesh, Colour colour, Colour pump)
    {
        mesh.SetPaint(colour.WithGloss(.9f))
            .AddRevolved(segments: 24, edgeRadius: .09f, new(0, 0), new(.27f, 0), new(.27f, .55f), new(.12f, .68f), new(0, .68f));
        mesh.SetPaint(pump).AddRevolved(new(0, .66f, 0), segments: 16, edgeRadius: .03f,
            new(0, 0), new(.13f, 0), new(.12f, .1f), new(.05f, .12f), new(.05f, .26f), new(0, .26f));
        mesh.AddTube(radius: .06f, segments: 8, new(.08f, .93f, 0), new(-.12f, .93f, 0), new(-.26f, .86f, 0));
        mesh.SetPaint(Palette.Milk)
            .AddExtruded(new Vector3(0, .32f, -.27f), Symbols.CreateDrop(mesh, radius: .08f), thickness: .04f, edgeRadius: .015f);
    }

    /// <summary>Draws a tube of shampoo or toothpaste that stands on its cap.</summary>
    public static void DrawTube(MeshBuilder mesh, Colour colour, Colour cap)
    {
        mesh.SetPaint(cap).AddRevolved(segments: 20, edgeRadius: .03f, new(0, 0), new(.17f, 0), new(.2f, .17f), new(0, .17f));
        using (mesh.PushTransform(0, .15f, 0)) mesh.SetPaint(colour).AddModel(tubeBody, colour);
        mesh.SetPaint(colour.Mix(Palette.Night, .12f)).AddBox(0, 1.16f, 0, new(.62f, .12f, .07f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Milk)
            .AddExtruded(new Vector3(0, .6f, -.185f), Symbols.CreateStar(mesh, radius: .13f), thickness: .04f, edgeRadius: .015f);
    }

    /// <summary>Draws the body of a tube (of toothpaste, for example), which is round at the bottom and flat at the top.</summary>
    static void DrawTubeBody(MeshBuilder mesh)
    {
        const float Radius = .22f, FlatHalfWidth = .31f, FlatHalfDepth = .035f;
        Vector2[] directions = [.. Angle.Directions(mesh.GetStepCount(24, min: 10))];
        int rows = mesh.GetStepCount(8, min: 3);
        uint[] lowerRing = AddRing(height: 0);
        for (int row = 1; row <= rows; row++)
        {
            uint[] upperRing = AddRing(height: row / (float)rows);
            Connect(lowerRing, upperRing);
            lowerRing = upperRing;
        }

        uint[] AddRing(float height)
        {
            float flatness = height * height * .4f + height * .6f;
            Vector2 halfSize = new(float.Lerp(Radius, FlatHalfWidth, height), float.Lerp(Radius, FlatHalfDepth, flatness));
            return [.. directions.Select(direction =>
                mesh.AddVertex((direction * halfSize).AtHeight(height), normal: (direction / halfSize).AtHeight(.3f)))];
        }

        void Connect(uint[] lower, uint[] upper)
        {
            for (int i = 0; i < lower.Length; i++)
            {
                int next = (i + 1) % lower.Length;
                mesh.AddQuad(lower[i], lower[next], upper[next], upper[i]);
            }
        }
    }

    public static void DrawSponge(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.WithGloss(.05f)).AddStandingBox(new(.85f, .34f, .55f), edgeRadius: .11f, steps: 3);
        mesh.SetPaint(colour.Mix(Palette.Leaf, .8f).WithGloss(.05f)).AddStandingBox(0, .3f, 0, new(.85f, .1f, .55f), edgeRadius: .045f);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = colour.Mix(Palette.Carrot, .4f).WithGloss(0);
        (float X, float Y, float Radius)[] pores =
            [(-.3f, .2f, .05f), (-.12f, .1f, .035f), (.08f, .22f, .045f), (.26f, .12f, .055f), (-.02f, .17f, .025f), (.33f, .24f, .03f)];
        foreach (var (x, y, radius) in pores) mesh.AddDot(new(x, y, -.272f), -Vector3.UnitZ, radius, detail: 2);
    }

    public static void DrawToothbrush(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTube(segments: 10, t => .075f - .03f * MathF.Sin(t * 3),
            new(0, .075f, 0), new(.02f, .45f, 0), new(0, .8f, 0), new(0, 1.2f, 0));
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < 4; i++) mesh.AddBox(0, .93f + i * .095f, -.12f, new(.13f, .075f, .17f), edgeRadius: .03f, steps: 1);
        mesh.SetPaint(Palette.Sky).AddBox(0, 1.065f, -.125f, new(.135f, .06f, .175f), edgeRadius: .025f, steps: 1);
    }

    /// <summary>Draws a mug with two toothbrushes.</summary>
    public static void DrawToothMug(MeshBuilder mesh, Colour colour)
    {
        AddToothbrush(x: -.05f, lean: 12, Palette.Poppy);
        AddToothbrush(x: .05f, lean: -14, Palette.Ocean);
        mesh.SetPaint(colour).AddRevolved(segments: 24, edgeRadius: .04f, new(0, 0), new(.26f, 0), new(.31f, .6f), new(.26f, .6f),
            new(.22f, .12f), new(0, .1f));

        void AddToothbrush(float x, float lean, Colour brush)
        {
            using (mesh.PushTransform(new Vector3(x, .08f, 0), yaw: 2 * lean, roll: lean, scale: .95f)) DrawToothbrush(mesh, brush);
        }
    }

    public static void DrawRubberDuck(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddMetaballs(
            [new(0, .3f, .05f, .36f), new(0, .3f, -.15f, .33f), new(0, .42f, .4f, .16f), new(0, .52f, .5f, .08f)],
            blendDistance: .16f, detail: 10, floor: .02f);
        mesh.AddSphere(new(0, .78f, -.22f), radius: .27f, detail: 7);
        mesh.ForBothSides(.31f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, .38f, .08f), yaw: x * 30, pitch: -14))
                mesh.AddSphere(default, new Vector3(.09f, .15f, .24f), detail: 5);
        });
        DrawDuckFace(mesh);
    }

    static void DrawDuckFace(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot).AddSphere(new(0, .73f, -.49f), new Vector3(.13f, .055f, .13f), detail: 4);
        mesh.SetPaint(Palette.Night);
        mesh.ForBothSides(.12f, x => mesh.AddSphere(new(x, .85f, -.44f), new Vector3(.045f, .055f, .03f), detail: 3));
        mesh.SetPaint(Palette.Milk);
        mesh.ForBothSides(.12f, x => mesh.AddSphere(new(x - .015f, .87f, -.468f), radius: .015f, detail: 2));
    }

    public static void DrawHairdryer(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTube(segments: 12, t => .12f - .02f * t, new(.1f, .12f, 0), new(.06f, .5f, 0), new(0, .85f, 0));
        using (mesh.PushTransform(new Vector3(.42f, .98f, 0), roll: 90))
        {
            mesh.SetPaint(colour).AddRevolved(segments: 26, mesh.CreateSmoothProfile(
                new(0, 0), new(.2f, .02f), new(.3f, .14f), new(.3f, .4f), new(.2f, .68f), new(.17f, .8f)));
            mesh.SetPaint(Palette.Night).AddRevolved(segments: 22, edgeRadius: .03f,
                new(.1f, .78f), new(.2f, .78f), new(.22f, 1.02f), new(.17f, 1.02f), new(0, .9f));
            mesh.SetPaint(Palette.Milk)
                .AddCylinder(new(0, -.02f, 0), radius: .17f, height: .05f, edgeRadius: .02f, segments: 20);
        }
        mesh.SetPaint(Palette.Honey).AddBox(.03f, .56f, -.1f, new(.07f, .14f, .05f), edgeRadius: .02f);
        mesh.SetPaint(Palette.Night)
            .AddTube(radius: .03f, segments: 5, new(.1f, .06f, 0), new(.25f, .03f, .05f), new(.5f, .03f, -.1f), new(.75f, .03f, .1f));
    }

    public static void DrawComb(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddBox(0, .42f, 0, new(1.15f, .2f, .1f), edgeRadius: .045f);
        for (int i = 0; i < 9; i++) mesh.AddBox((i - 4) * .13f, .2f, 0, new(.06f, .4f, .07f), edgeRadius: .025f, steps: 1);
    }

    public static void DrawHairbrush(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTube(segments: 10, t => .09f - .03f * t, new(0, .09f, 0), new(0, .55f, 0));
        mesh.AddSphere(new(0, .88f, 0), new Vector3(.27f, .38f, .1f), detail: 8);
        mesh.SetPaint(colour.Mix(Palette.Milk, .6f)).AddSphere(new(0, .88f, -.07f), new Vector3(.2f, .3f, .06f), detail: 6);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(Palette.Night);
        (float X, float Y)[] bristles =
        [
            (0, -.2f), (-.09f, -.12f), (.09f, -.12f), (0, -.05f), (-.12f, 0),
            (.12f, 0), (0, .09f), (-.09f, .15f), (.09f, .15f), (0, .22f),
        ];
        foreach (var (x, y) in bristles)
            mesh.AddTube(radius: .018f, segments: 4, new(x, .88f + y, -.1f), new(x, .88f + y, -.24f));
    }

    public static void DrawToiletPaper(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.08f))
            .AddRevolved(segments: 28, edgeRadius: .05f, new(.14f, 0), new(.38f, 0), new(.38f, .55f), new(.14f, .55f));
        mesh.SetPaint(Palette.Straw.Mix(Palette.Cocoa, .2f).WithGloss(.1f)).AddRevolved(segments: 18, edgeRadius: .01f,
            new(.1f, .01f), new(.15f, .01f), new(.15f, .54f), new(.1f, .54f), new(.1f, .01f));
        mesh.SetPaint(Palette.Milk.WithGloss(.08f)).AddBox(.365f, .275f, -.2f, new(.04f, .54f, .42f), edgeRadius: .015f);
    }

    /// <summary>Draws a bath mat with a pattern of two footprints.</summary>
    public static void DrawBathMat(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .07f, 0), pitch: 90);
        var mat = mesh.CreateRoundedRectangle(.5f, left: -1.4f, bottom: -.8f, right: 1.4f, top: .8f);
        var sole = mesh.CreateOval(halfWidth: .2f, halfHeight: .36f, steps: 20, min: 10);
        mesh.SetPaint(colour.WithGloss(.03f)).AddExtruded(mat, thickness: .14f, edgeRadius: .06f);
        mesh.SetPaint(secondColour.WithGloss(.03f));
        mesh.ForBothSides(.32f, x => mesh.AddExtruded(new Vector3(x, -.05f, -.06f), sole, thickness: .1f, edgeRadius: .04f));
        mesh.ForBothSides(.32f, DrawToes);

        void DrawToes(float x)
        {
            foreach (var (offset, y) in new[] { (-.13f, .37f), (0, .42f), (.13f, .37f) })
                mesh.AddSphere(new(x + offset, y, -.1f), new Vector3(.06f, .06f, .04f), detail: 3);
        }
    }

    /// <summary>Draws bathroom scales with a round display.</summary>
    public static void DrawBathroomScales(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(new(1.5f, .26f, 1.4f), edgeRadius: .12f, steps: 3);
        var footMat = mesh.CreateOval(halfWidth: .2f, halfHeight: .38f, steps: 18, min: 10);
        mesh.SetPaint(Palette.Night.Mix(colour, .3f).WithGloss(.1f));
        mesh.ForBothSides(.4f, x => mesh.AddFlatPlate(new(x, .27f, -.12f), footMat, thickness: .04f, edgeRadius: .015f));
        using (mesh.PushTransform(new Vector3(0, .26f, .44f), pitch: 90)) DrawDisplay(mesh);

        static void DrawDisplay(MeshBuilder mesh)
        {
            mesh.SetPaint(Palette.Milk)
                .AddExtruded(Outline.Circle(default, radius: .22f, mesh.GetStepCount(22, min: 10)), thickness: .08f, edgeRadius: .03f);
            mesh.SetPaint(Palette.Poppy).AddBox(.03f, .06f, -.05f, new(.04f, .2f, .03f), edgeRadius: .012f, steps: 1);
        }
    }
}
