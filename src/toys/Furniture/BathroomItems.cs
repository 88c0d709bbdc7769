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
        using (mesh.PushTransform(0, .32f, -.27f))
            mesh.SetPaint(Palette.Milk).AddExtruded(Symbols.CreateDrop(mesh, radius: .08f), thickness: .04f, edgeRadius: .015f);
    }

    /// <summary>Draws a tube of shampoo or toothpaste that stands on its cap.</summary>
    public static void DrawTube(MeshBuilder mesh, Colour colour, Colour cap)
    {
        mesh.SetPaint(cap).AddRevolved(segments: 20, edgeRadius: .03f, new(0, 0), new(.17f, 0), new(.2f, .17f), new(0, .17f));
        using (mesh.PushTransform(0, .15f, 0)) mesh.SetPaint(colour).AddModel(tubeBody, colour);
        mesh.SetPaint(colour.Mix(Palette.Night, .12f)).AddBox(0, 1.16f, 0, new(.62f, .12f, .07f), edgeRadius: .03f);
        using (mesh.PushTransform(0, .6f, -.185f))
            mesh.SetPaint(Palette.Milk).AddExtruded(Symbols.CreateStar(mesh, radius: .13f), thickness: .04f, edgeRadius: .015f);
    }

    // Draws the body of a tube, which is round at one end and flat at the other.
    static void DrawTubeBody(MeshBuilder mesh)
    {
        int segments = mesh.GetStepCount(24, min: 10);
        int rows = mesh.GetStepCount(8, min: 3);
        uint[]? previousRing = null;
        for (int row = 0; row <= rows; row++)
        {
            uint[] ring = AddTubeRing(mesh, segments, height: row / (float)rows);
            if (previousRing is not null) AddBand(mesh, previousRing, ring);
            previousRing = ring;
        }
    }

    // Adds the vertices of a horizontal section through the tube's body, and returns their indices.
    // height: From 0 at the round end to 1 at the flat end.
    static uint[] AddTubeRing(MeshBuilder mesh, int segments, float height)
    {
        float halfWidth = float.Lerp(.22f, .31f, height);
        float taper = height * height * .4f + height * .6f;
        float halfDepth = float.Lerp(.22f, .035f, taper);
        return [.. Angle.Directions(segments).Select(AddVertex)];

        uint AddVertex(Vector2 direction)
        {
            Vector3 position = new(direction.X * halfWidth, height, direction.Y * halfDepth);
            Vector3 normal = new(direction.X / halfWidth, .3f, direction.Y / halfDepth);
            return mesh.AddVertex(position, normal);
        }
    }

    // Joins two rings of vertices.
    static void AddBand(MeshBuilder mesh, uint[] lower, uint[] upper)
    {
        for (int i = 0; i < lower.Length; i++)
        {
            int next = (i + 1) % lower.Length;
            mesh.AddQuad(lower[i], lower[next], upper[next], upper[i]);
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
        foreach (var (x, lean, tint) in new[] { (-.05f, 12f, Palette.Poppy), (.05f, -14f, Palette.Ocean) })
            using (mesh.PushTransform(new Vector3(x, .08f, 0), roll: lean, yaw: lean * 2, scale: .95f))
                DrawToothbrush(mesh, tint);
        mesh.SetPaint(colour).AddRevolved(segments: 24, edgeRadius: .04f, new(0, 0), new(.26f, 0), new(.31f, .6f), new(.26f, .6f),
            new(.22f, .12f), new(0, .1f));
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
                .AddRevolved(new(0, -.02f, 0), segments: 20, edgeRadius: .02f, new(0, 0), new(.17f, .0f), new(.17f, .05f), new(0, .05f));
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

    /// <summary>Draws a stack of three rolled towels.</summary>
    public static void DrawTowels(MeshBuilder mesh, Colour first, Colour second, Colour third)
    {
        foreach (var (x, y, colour) in new[] { (-.3f, .28f, first), (.3f, .28f, second), (0f, .76f, third) })
            using (mesh.PushTransform(new Vector3(x, y, .55f), pitch: -90))
            {
                mesh.SetPaint(colour.WithGloss(.05f))
                    .AddRevolved(segments: 22, edgeRadius: .08f, new(0, 0), new(.29f, 0), new(.29f, 1.1f), new(0, 1.1f));
                mesh.Paint = colour.Mix(Palette.Milk, .4f).WithGloss(.05f);
                var spiral = Enumerable.Range(0, 18).Select(i =>
                {
                    var point = Angle.Direction(i * 50) * (.03f + i * .0125f);
                    return new Vector3(point.X, 1.1f, point.Y);
                });
                mesh.AddTube(radius: .025f, segments: 5, [.. spiral]);
            }
    }

    /// <summary>Draws a towel on a rail. The rail is at the origin.</summary>
    public static void DrawHungTowel(MeshBuilder mesh, Colour colour, Colour stripe)
    {
        mesh.SetPaint(Kitchens.Steel)
            .AddTube(radius: .06f, segments: 8, new(-.95f, 0, .25f), new(-.95f, 0, 0), new(.95f, 0, 0), new(.95f, 0, .25f));
        for (int i = 0; i < 5; i++)
            mesh.SetPaint((i == 3 ? stripe : colour).WithGloss(.05f))
                .AddBox(0, -.12f - i * .34f, -.07f, new(1.45f, .36f, .12f), edgeRadius: .045f);
        mesh.SetPaint(colour.WithGloss(.05f)).AddBox(0, -.45f, .08f, new(1.42f, 1.1f, .1f), edgeRadius: .045f);
        mesh.AddBox(0, .06f, 0, new(1.45f, .1f, .26f), edgeRadius: .05f);
    }

    public static void DrawBathMat(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        using (mesh.PushTransform(new Vector3(0, .07f, 0), pitch: 90))
        {
            var mat = mesh.RoundedOutline(.5f, new(-1.4f, -.8f), new(1.4f, -.8f), new(1.4f, .8f), new(-1.4f, .8f));
            var foot = Outline.SmoothClosed(
                [.. Angle.Directions(mesh.GetStepCount(20, min: 10)).Select(direction => direction * new Vector2(.2f, .36f))]);
            mesh.SetPaint(colour.WithGloss(.03f)).AddExtruded(mat, thickness: .14f, edgeRadius: .06f);
            mesh.SetPaint(secondColour.WithGloss(.03f));
            mesh.ForBothSides(.32f, DrawSole);
            mesh.ForBothSides(.32f, DrawToes);

            void DrawSole(float x)
            {
                using (mesh.PushTransform(x, -.05f, -.06f)) mesh.AddExtruded(foot, thickness: .1f, edgeRadius: .04f);
            }
        }

        void DrawToes(float x)
        {
            for (int i = -1; i < 2; i++)
                mesh.AddSphere(new(x + i * .13f, .42f - MathF.Abs(i) * .05f, -.1f), new Vector3(.06f, .06f, .04f), detail: 3);
        }
    }

    public static void DrawLaundryBasket(MeshBuilder mesh, Colour colour)
    {
        for (int i = 0; i < 6; i++)
        {
            mesh.Paint = colour.Mix(Palette.Milk, i % 2 * .3f).WithGloss(.4f);
            mesh.AddRevolved(new(0, i * .23f, 0), segments: 26, edgeRadius: .05f,
                new(.5f, 0), new(.62f + i * .035f, 0), new(.64f + i * .035f, .24f), new(.5f, .24f));
        }
        mesh.SetPaint(colour)
            .AddRevolved(new(0, 0, 0), segments: 22, edgeRadius: .02f, new(0, 0), new(.6f, 0), new(.6f, .08f), new(0, .08f));
        DrawLaundry(mesh);
        DrawHangingSock(mesh);
    }

    static void DrawHangingSock(MeshBuilder mesh) => mesh.SetPaint(Palette.Poppy.WithGloss(.1f)).AddTube(segments: 8, t => .1f + .02f * t,
        new(-.45f, 1.5f, -.5f), new(-.62f, 1.35f, -.72f), new(-.6f, 1.02f, -.78f), new(-.78f, .95f, -.85f));

    static void DrawLaundry(MeshBuilder mesh)
    {
        Colour[] clothes = [Palette.Sky, Palette.Poppy, Palette.Milk, Palette.Honey];
        foreach (var (i, direction) in Angle.Directions(4, startAngle: 30).Index())
        {
            Vector4 heap = new(direction.X * .3f, 1.3f, direction.Y * .3f, .3f);
            Vector4 outerFold = new(direction.X * .48f, 1.42f, direction.Y * .48f, .2f);
            Vector4 innerFold = new(direction.X * .15f, 1.45f, direction.Y * .3f, .2f);
            mesh.SetPaint(clothes[i].WithGloss(.08f)).AddMetaballs([heap, outerFold, innerFold], blendDistance: .15f, detail: 6);
        }
    }

    public static void DrawBathroomScales(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(new(1.5f, .26f, 1.4f), edgeRadius: .12f, steps: 3);
        mesh.SetPaint(Palette.Night.Mix(colour, .3f).WithGloss(.1f));
        mesh.ForBothSides(.4f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, .27f, -.12f), pitch: 90))
                mesh.AddExtruded(
                    Outline.SmoothClosed(
                        [.. Angle.Directions(mesh.GetStepCount(18, min: 10)).Select(direction => direction * new Vector2(.2f, .38f))]),
                    thickness: .04f, edgeRadius: .015f);
        });
        using (mesh.PushTransform(new Vector3(0, .26f, .44f), pitch: 90))
        {
            mesh.SetPaint(Palette.Milk)
                .AddExtruded(Outline.Circle(default, radius: .22f, mesh.GetStepCount(22, min: 10)), thickness: .08f, edgeRadius: .03f);
            mesh.SetPaint(Palette.Poppy).AddBox(.03f, .06f, -.05f, new(.04f, .2f, .03f), edgeRadius: .012f, steps: 1);
        }
    }
}
