namespace Toybox.Toys.Scenery;

/// <summary>Draws rocks, ice, dunes, craters and mountains, as well as planets, stars and rainbows.</summary>
public static class Grounds
{
    // Heights of the centres of a snowman's middle and upper balls.
    const float HeadHeight = 2.95f;
    const float BellyHeight = 2;

    /// <summary>Adds a boulder to the mesh. It consists of several blended stones.</summary>
    public static void AddBoulder(this MeshBuilder mesh, Colour colour, int seed = 0, float size = 1)
    {
        var random = new Random(seed);
        float Next(float from, float to) => from + (to - from) * random.NextSingle();
        Vector4 middle = new(0, .5f, 0, 1);
        Vector4 right = new(Next(.7f, 1), .2f, Next(-.3f, .3f), Next(.55f, .75f));
        Vector4 left = new(Next(-1, -.7f), .15f, Next(-.2f, .4f), Next(.5f, .8f));
        Vector4 top = new(Next(-.3f, .3f), Next(.9f, 1.3f), 0, .6f);
        using var _ = mesh.PushTransform(Vector3.Zero, scale: size);
        mesh.Paint = colour.WithGloss(.25f);
        mesh.AddMetaballs([middle, right, left, top], blendDistance: .25f, detail: 9, Garden.GroundCutHeight / size);
    }

    /// <summary>Creates an iceberg with faceted peaks, rounded edges and snow on top.</summary>
    public static Model CreateIceberg(float size = 1)
    {
        IcePeak[] peaks =
        [
            new(X: -.15f, Z: .4f, Radius: 1.35f, Height: 3.9f, Rotation: 10),
            new(X: -1.7f, Z: .1f, Radius: 1.1f, Height: 2.3f, Rotation: 40),
            new(X: 1.55f, Z: .15f, Radius: 1.15f, Height: 2.9f, Rotation: -20),
            new(X: .45f, Z: -1.15f, Radius: 1, Height: 1.35f, Rotation: 15),
            new(X: -.9f, Z: -1, Radius: .8f, Height: .85f, Rotation: 50),
        ];
        Shape ground = Sdf.HalfSpace(-Vector3.UnitY, height: .15f);
        Shape ice = Sdf.SmoothUnion(.12f, [.. peaks.Select(CreatePeak)]).IntersectedWith(.05f, ground);
        Shape snow = Sdf.SmoothUnion(0, [.. peaks.Select(CreateSnowCap)]);
        Paint icePaint = Palette.Sky.Mix(Palette.Milk, .42f).WithGloss(1);
        return ShapeMesher.Build(ice.Scaled(size, size, size), icePaint, [new(snow.Scaled(size, size, size), WildPlants.SnowPaint)]);

        static Shape CreatePeak(IcePeak peak)
        {
            var slant = Angle.Direction(peak.Rotation * 3);
            var shape = Sdf.HalfSpace(new(slant.X * .45f, 1, slant.Y * .45f), peak.Height * .9f);
            foreach (var direction in Angle.Directions(5, peak.Rotation))
                shape = shape.IntersectedWith(.12f, Sdf.HalfSpace(new(direction.X, .25f, direction.Y), peak.Radius));
            return shape.At(new(peak.X, 0, peak.Z));
        }

        // Creates the upper third of a peak, slightly enlarged.
        static Shape CreateSnowCap(IcePeak peak) =>
            Sdf.HalfSpace(-Vector3.UnitY, -peak.Height * .68f).IntersectedWith(0, CreatePeak(peak).Inflated(.04f));
    }

    // Peak of an iceberg. Its rotation is in degrees.
    readonly record struct IcePeak(float X, float Z, float Radius, float Height, float Rotation);

    /// <summary>Adds a crystal to the mesh: a prism with flat sides that tapers towards its top.</summary>
    /// <param name="top">Radius at the top, relative to the radius at the bottom.</param>
    /// <param name="edgeRadius">Width of the bevel at the edges.</param>
    internal static void AddCrystal(this MeshBuilder mesh, float radius, float height, int sides, float top, float edgeRadius)
    {
        float topRadius = radius * top;
        float innerTopRadius = topRadius - edgeRadius;
        float shoulderHeight = height - edgeRadius;
        // Half the angle of the bevel between two sides of the crystal, in degrees.
        float bevel = edgeRadius / radius * 40;
        for (int i = 0; i < sides; i++)
        {
            float from = i * 360f / sides;
            float to = (i + 1) * 360f / sides;
            Vector3 sideNormal = GetSideNormal((from + to) / 2);
            Vector3 shoulderNormal = new(sideNormal.X * .8f, 1, sideNormal.Z * .8f);
            AddUprightFace(from + bevel, to - bevel, sideNormal);
            AddUprightFace(to - bevel, to + bevel, GetSideNormal(to));
            AddShoulder(from + bevel, to + bevel, shoulderNormal);
            AddTopSector(from - bevel, to + bevel);
        }

        void AddUprightFace(float from, float to, Vector3 normal)
        {
            uint lowerLeft = AddCorner(from, 0, radius, normal);
            uint lowerRight = AddCorner(to, 0, radius, normal);
            uint upperRight = AddCorner(to, shoulderHeight, topRadius, normal);
            uint upperLeft = AddCorner(from, shoulderHeight, topRadius, normal);
            mesh.AddQuad(lowerLeft, lowerRight, upperRight, upperLeft);
        }

        // Adds the bevel between a side and the top.
        void AddShoulder(float from, float to, Vector3 normal)
        {
            uint lowerLeft = AddCorner(from, shoulderHeight, topRadius, normal);
            uint lowerRight = AddCorner(to, shoulderHeight, topRadius, normal);
            uint upperRight = AddCorner(to, height, innerTopRadius, Vector3.UnitY);
            uint upperLeft = AddCorner(from, height, innerTopRadius, Vector3.UnitY);
            mesh.AddQuad(lowerLeft, lowerRight, upperRight, upperLeft);
        }

        void AddTopSector(float from, float to)
        {
            uint centre = mesh.AddVertex(new(0, height, 0), Vector3.UnitY);
            uint left = AddCorner(from, height, innerTopRadius, Vector3.UnitY);
            uint right = AddCorner(to, height, innerTopRadius, Vector3.UnitY);
            mesh.AddTriangle(centre, left, right);
        }

        static Vector3 GetSideNormal(float angle) => new(Angle.Direction(angle).X, .35f, Angle.Direction(angle).Y);

        // The sides of the crystal are flat, so neighbouring sides do not share vertices.
        uint AddCorner(float angle, float y, float cornerRadius, Vector3 normal)
        {
            Vector2 position = Angle.Direction(angle) * cornerRadius;
            return mesh.AddVertex(new(position.X, y, position.Y), normal);
        }
    }

    /// <summary>Adds a flat ice floe to the mesh.</summary>
    public static void AddIceFloe(this MeshBuilder mesh, float width = 4)
    {
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: 90);
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .45f).WithGloss(1);
        using (mesh.PushTransform(0, 0, -.16f)) mesh.AddExtruded(CreateRim(1), thickness: .32f, edgeRadius: .1f);
        mesh.Paint = WildPlants.SnowPaint;
        using (mesh.PushTransform(0, 0, -.38f)) mesh.AddExtruded(CreateRim(.93f), thickness: .22f, edgeRadius: .1f);

        // Creates the irregular, oval outline of the ice floe.
        Outline CreateRim(float relativeSize)
        {
            Vector2 oval = new(1, .72f);
            var corners = Angle.Directions(11).Select((direction, i) => direction * width / 2 * relativeSize * GetUnevenness(i) * oval);
            return mesh.RoundedOutline(.3f, [.. corners]);

            static float GetUnevenness(int i) => 1 + .09f * MathF.Sin(i * 2.3f);
        }
    }

    public static void AddSnowMound(this MeshBuilder mesh, float width = 3, int variant = 0)
    {
        float middleX = variant % 2 * .3f - .15f;
        Vector4 middle = new(middleX, 0, 0, width * .3f);
        Vector4 left = new(-width * .28f, -.1f, 0, width * .24f);
        Vector4 right = new(width * .3f, -.12f, .1f, width * .22f);
        mesh.Paint = WildPlants.SnowPaint;
        mesh.AddMetaballs([middle, left, right], blendDistance: .5f, detail: 9, Garden.GroundCutHeight);
    }

    /// <summary>Adds a snowman with a scarf and a hat to the mesh.</summary>
    public static void AddSnowman(this MeshBuilder mesh, Colour scarf, Colour hat)
    {
        mesh.Paint = WildPlants.SnowPaint;
        mesh.AddMetaballs([new(0, .75f, 0, .95f)], blendDistance: .1f, detail: 10, Garden.GroundCutHeight);
        mesh.AddSphere(new(0, BellyHeight, 0), radius: .7f, detail: 9);
        mesh.AddSphere(new(0, HeadHeight, 0), radius: .58f, detail: 9);
        DrawSnowmanFace(mesh);
        DrawScarf(mesh, scarf);
        DrawHat(mesh, scarf, hat);
        DrawTwigArms(mesh);
    }

    static void DrawSnowmanFace(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Carrot;
        mesh.AddTube(segments: 8, t => .11f - .08f * t, new(0, 2.92f, -.5f), new(.03f, 2.9f, -1.05f));
        mesh.Paint = Palette.Night;
        foreach (float x in stackalloc[] { -.2f, .2f }) mesh.AddSphere(new(x, 3.1f, -.53f), radius: .075f, detail: 4);
        mesh.AddSmile(new(0, 2.74f, -.545f), halfWidth: .2f, thickness: .035f);
        foreach (float y in stackalloc[] { 1.75f, 2.05f, 2.3f })
            mesh.AddSphere(new(0, y, GetFrontOfBelly(y) - .01f), radius: .09f, detail: 4);
    }

    // Returns the z position of a snowman's middle ball at a height.
    static float GetFrontOfBelly(float y)
    {
        const float SquaredRadius = .49f;
        float offset = y - BellyHeight;
        return -MathF.Sqrt(SquaredRadius - offset * offset);
    }

    static void DrawScarf(MeshBuilder mesh, Colour scarf)
    {
        mesh.Paint = scarf.WithGloss(.2f);
        mesh.AddTube(radius: .16f, segments: 9,
            [.. Angle.DirectionsBetween(0, 360, steps: 10).Select(direction => new Vector3(direction.X * .5f, 2.5f, direction.Y * .5f))]);
        using (mesh.PushTransform(new Vector3(.32f, 2.05f, -.6f), pitch: 8, roll: 6)) mesh.AddBox(new(.3f, .85f, .12f), edgeRadius: .05f);
    }

    static void DrawHat(MeshBuilder mesh, Colour scarf, Colour hat)
    {
        mesh.Paint = hat.WithGloss(.3f);
        using (mesh.PushTransform(new Vector3(.05f, 3.4f, 0), roll: -8))
        {
            mesh.AddRevolved(segments: 22, edgeRadius: .06f,
                new(0, 0), new(.62f, 0), new(.62f, .09f), new(.4f, .1f), new(.42f, .62f), new(0, .62f));
            mesh.Paint = scarf;
            mesh.AddRevolved(segments: 22, edgeRadius: .03f, new(.4f, .1f), new(.445f, .1f), new(.445f, .25f), new(.4f, .25f));
        }
    }

    static void DrawTwigArms(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa;
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            mesh.AddTube(radius: .06f, segments: 6,
                new(side * .6f, 2.1f, 0), new(side * 1.15f, 2.45f, -.05f), new(side * 1.45f, 2.75f, -.1f));
            mesh.AddTube(radius: .045f, segments: 5, new(side * 1.2f, 2.5f, -.05f), new(side * 1.5f, 2.45f, -.1f));
        }
    }

    /// <summary>Adds a crater to the mesh: a ring of rock on the ground, around a hollow.</summary>
    public static void AddCrater(this MeshBuilder mesh, Colour ground, float radius = 1.5f)
    {
        var rim = Outline.SmoothOpen(new(radius * 1.35f, 0), new(radius * 1.12f, .14f * radius), new(radius * .98f, .26f * radius),
            new(radius * .84f, .24f * radius), new(radius * .72f, .1f * radius));
        var hollow = Outline.SmoothOpen(new(radius * .73f, .11f * radius), new(radius * .5f, .04f), new(0, .03f));
        mesh.Paint = ground.WithGloss(.2f);
        mesh.AddRevolved(segments: 32, rim);
        mesh.Paint = ground.Mix(Palette.Night, .18f).WithGloss(.15f);
        mesh.AddRevolved(segments: 28, hollow);
    }

    /// <summary>Adds a volcano with a glowing crater and streams of lava to the mesh.</summary>
    public static void AddVolcano(this MeshBuilder mesh, Colour rock, float width = 8, float height = 6)
    {
        float rim = width * .14f;
        (float Y, float Radius)[] slope =
            [(0, width / 2), (height * .22f, width * .36f), (height * .58f, width * .24f), (height, rim + .15f)];
        DrawSlope();
        DrawCraterLava();
        (float Angle, float BottomHeight, float Thickness)[] lavaStreams =
        [
            (-96f, .34f, .62f),
            (-52f, .6f, .45f),
            (-140f, .66f, .45f),
            (70f, .4f, .55f),
            (170f, .62f, .45f),
            (10f, .68f, .42f),
        ];
        foreach (var (angle, bottomHeight, thickness) in lavaStreams) DrawLavaStream(angle, bottomHeight, thickness);

        void DrawSlope()
        {
            mesh.Paint = rock.WithGloss(.2f);
            mesh.AddRevolved(segments: 30, edgeRadius: .25f,
                new(width / 2, 0), new(width * .36f, height * .22f), new(width * .24f, height * .58f),
                new(rim + .2f, height), new(rim - .1f, height), new(rim * .7f, height - .5f), new(0, height - .5f));
        }

        // Draws the lava in the crater, and a ring of lava on its rim.
        void DrawCraterLava()
        {
            mesh.Paint = Palette.Carrot.Mix(Palette.Poppy, .35f).WithGlow(.9f, coloured: true);
            mesh.AddRevolved(new(0, height - .42f, 0), segments: 20, Outline.SmoothOpen(new(rim, 0), new(rim * .7f, .16f), new(0, .2f)));
            mesh.AddRevolved(segments: 28, edgeRadius: .14f, new(rim - .12f, height - .3f), new(rim + .42f, height - .42f),
                new(rim + .32f, height + .12f), new(rim - .12f, height + .1f));
        }

        void DrawLavaStream(float angle, float bottomHeight, float thickness)
        {
            const float TopHeight = .95f;
            var direction = Angle.Direction(angle);
            mesh.AddTube(segments: 12, t => thickness * (.85f + .3f * t * t),
                PointOnSlope(TopHeight), PointOnSlope(float.Lerp(TopHeight, bottomHeight, .5f)), PointOnSlope(bottomHeight));

            Vector3 PointOnSlope(float relativeHeight)
            {
                float y = height * relativeHeight;
                float radius = GetRadius(y) - thickness * .62f;
                return new(radius * direction.X, y, radius * direction.Y);
            }
        }

        float GetRadius(float y)
        {
            int upper = 1;
            while (y > slope[upper].Y) upper++;
            var (lowerY, lowerRadius) = slope[upper - 1];
            return float.Lerp(lowerRadius, slope[upper].Radius, (y - lowerY) / (slope[upper].Y - lowerY));
        }
    }

    /// <summary>Adds a mountain with three peaks to the mesh.</summary>
    public static void AddMountain(this MeshBuilder mesh, Colour rock, float width = 8, float height = 7, bool hasSnow = true)
    {
        (float X, float Z, float Size, float Shade)[] peaks = [(0, 0, 1, 0), (-.3f, -.04f, .66f, .1f), (.32f, -.06f, .52f, .16f)];
        foreach (var (x, z, size, shade) in peaks)
        {
            using var _ = mesh.PushTransform(x * width, 0, z * width);
            AddPeak(mesh, rock.Mix(Palette.Milk, shade), width, height, size, hasSnow);
        }
    }

    // Adds a peak of a mountain.
    // size: Size relative to the highest peak.
    static void AddPeak(MeshBuilder mesh, Colour rock, float width, float height, float size, bool hasSnow)
    {
        float halfWidth = width * .36f * (.4f + .6f * size);
        float top = height * size;
        float[] relativeHeights = [0, .25f, .5f, .75f, .9f, .975f, 1];
        mesh.Paint = rock.WithGloss(.2f);
        mesh.AddRevolved(segments: 26, Outline.SmoothOpen([.. relativeHeights.Select(GetProfilePoint)]));
        if (!hasSnow) return;
        mesh.Paint = WildPlants.SnowPaint;
        AddSnowCap();
        AddSnowTongues();

        void AddSnowCap()
        {
            float thickness = .07f * size;
            mesh.AddRevolved(segments: 26, Outline.SmoothOpen(
                GetProfilePoint(.66f),
                GetProfilePoint(.66f) + new Vector2(thickness * 2, .02f),
                GetProfilePoint(.8f) + new Vector2(thickness * 1.4f, 0),
                GetProfilePoint(.9f) + new Vector2(thickness * 1.2f, 0),
                GetProfilePoint(.975f) + new Vector2(thickness, thickness),
                new(0, top + thickness)));
        }

        // Adds tongues of snow that hang down from the snow cap.
        void AddSnowTongues()
        {
            const int Tongues = 9;
            for (int i = 0; i < Tongues; i++)
            {
                var direction = Angle.Direction(i * 360f / Tongues + 12);
                float bottom = i % 2 == 0 ? .56f : .62f;
                mesh.AddTube(segments: 7, t => (.3f - .1f * t) * size * height / 7,
                    GetPointOnSlope(direction, .69f), GetPointOnSlope(direction, bottom));
            }
        }

        Vector3 GetPointOnSlope(Vector2 direction, float relativeHeight)
        {
            Vector2 point = GetProfilePoint(relativeHeight);
            float radius = point.X - .02f;
            return new(direction.X * radius, point.Y, direction.Y * radius);
        }

        Vector2 GetProfilePoint(float relativeHeight) => new(halfWidth * MathF.Pow(1 - relativeHeight, .82f), top * relativeHeight);
    }

    /// <summary>Adds a table mountain of layered rock to the mesh.</summary>
    public static void AddMesa(this MeshBuilder mesh, Colour rock, float width = 5, float height = 4.5f)
    {
        const int LayerCount = 5;
        float layerHeight = height / LayerCount;
        for (int i = 0; i < LayerCount; i++)
        {
            bool isOdd = i % 2 == 1;
            float radius = width / 2 * (1 - .07f * i + (isOdd ? .05f : 0));
            mesh.Paint = rock.Mix(isOdd ? Palette.Cocoa : Palette.Straw, .22f).WithGloss(.2f);
            using (mesh.PushTransform(0, i * layerHeight, 0))
            using (mesh.PushScale(z: .7f))
                mesh.AddRevolved(segments: 22, edgeRadius: .2f,
                    new(radius, 0), new(radius * .96f, layerHeight + .03f), new(0, layerHeight + .03f));
        }
    }

    public static void AddDune(this MeshBuilder mesh, float width, Colour sand)
    {
        mesh.Paint = sand.WithGloss(.15f);
        using var _ = mesh.PushScale(width / 5, width / 6, width / 5.5f);
        mesh.AddMetaballs([new(.5f, -.2f, 0, 1.5f), new(-.9f, -.4f, 0, 1.2f), new(-2, -.5f, .1f, .8f), new(1.7f, -.5f, -.1f, .9f)],
            blendDistance: .6f, detail: 12, Garden.GroundCutHeight);
    }

    /// <summary>Adds a ribbed, open seashell to the mesh.</summary>
    public static void AddSeashell(this MeshBuilder mesh, Colour colour)
    {
        const int RibCount = 7, MiddleRib = 3;
        const float RibAngle = 22;
        using var _ = mesh.PushTransform(new Vector3(0, .1f, .25f), pitch: 62);
        for (int i = 0; i < RibCount; i++)
        {
            var direction = Angle.Direction(90 + (i - MiddleRib) * RibAngle);
            float length = .95f - MathF.Abs(i - MiddleRib) * .07f;
            mesh.Paint = colour.Mix(Palette.Milk, i % 2 * .4f).WithGloss(.7f);
            mesh.AddTube(segments: 8, t => .07f + .13f * t, new(direction.X * .1f, direction.Y * .1f, 0),
                new(direction.X * length * .6f, direction.Y * length * .6f, -.16f), new(direction * length, -.06f));
        }
        mesh.Paint = colour.WithGloss(.7f);
        mesh.AddSphere(default, new Vector3(.24f, .14f, .13f), detail: 4);
    }

    /// <summary>Adds a striped planet to the mesh, optionally with a ring.</summary>
    public static void AddPlanet(this MeshBuilder mesh, Colour colour, Colour stripeColour, bool hasRing, float radius = 1.6f)
    {
        const int StripeCount = 6;
        using var _ = mesh.PushTransform(new Vector3(0, radius, 0), roll: 18);
        for (int i = 0; i < StripeCount; i++)
        {
            float start = (float)i / StripeCount;
            float end = (float)(i + 1) / StripeCount;
            var stripe = Outline.Arc(new(radius), mesh.GetStepCount(4, min: 2), start, end);
            mesh.Paint = (i % 2 == 0 ? colour : stripeColour).WithGloss(.4f);
            mesh.AddRevolved(segments: 32, stripe);
        }
        if (hasRing) DrawRing();

        void DrawRing()
        {
            const float HalfThickness = .06f;
            float inner = radius * 1.35f;
            float outer = radius * 1.85f;
            mesh.Paint = stripeColour.Mix(Palette.Milk, .35f).WithGloss(.5f);
            mesh.AddRevolved(segments: 40, edgeRadius: .05f, new(inner, -HalfThickness), new(outer, -HalfThickness),
                new(outer, HalfThickness), new(inner, HalfThickness), new(inner, -HalfThickness));
        }
    }

    /// <summary>Adds a five-pointed star to the mesh, optionally with a face.</summary>
    public static void AddStar(this MeshBuilder mesh, Colour colour, bool hasFace, float radius = .9f)
    {
        using var _ = mesh.PushTransform(0, radius, 0);
        var corners = Angle.Directions(10, startAngle: 90)
            .Select((direction, i) => direction * (i % 2 == 0 ? radius * 1.08f : radius * .58f));
        mesh.Paint = colour.WithGlow(.8f, coloured: true);
        mesh.AddExtruded(mesh.RoundedOutline(radius * .2f, [.. corners]), thickness: radius * .5f, edgeRadius: radius * .22f);
        if (!hasFace) return;
        mesh.Paint = Palette.Night;
        foreach (float x in stackalloc[] { -.2f, .2f })
            mesh.AddSphere(new(x * radius, .12f * radius, -.26f * radius), new Vector3(.07f, .11f, .05f) * radius, detail: 4);
        mesh.AddSmile(new(0, -.1f * radius, -.27f * radius), halfWidth: .19f * radius, thickness: .035f * radius);
    }

    /// <summary>Adds a semicircular rainbow of six colours to the mesh. It stands on the ground.</summary>
    public static void AddRainbow(this MeshBuilder mesh, float radius = 9)
    {
        const float BandWidth = .42f;
        Colour[] colours = [Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Leaf, Palette.Sky, Palette.Plum];
        for (int i = 0; i < colours.Length; i++)
        {
            float outer = radius - i * BandWidth;
            var band = Angle.RingSector(outer - BandWidth, outer, 0, 180, mesh.GetStepCount(36, min: 16));
            mesh.Paint = colours[i].Mix(Palette.Milk, .18f).WithGloss(.3f);
            mesh.AddExtruded(mesh.RoundedOutline(.05f, band), thickness: .5f, edgeRadius: .1f);
        }
        // Both ends of the rainbow rest on a cloud.
        Vector4[] cloud = [new(0, .45f, 0, 1.1f), new(-1.3f, .25f, -.1f, .75f), new(1.3f, .25f, -.1f, .8f), new(.3f, .2f, -.8f, .6f)];
        mesh.Paint = Palette.Milk.WithGloss(.25f);
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.PushTransform(side * (radius - 1.25f), 0, 0))
                mesh.AddMetaballs(cloud, blendDistance: .3f, detail: 10, Garden.GroundCutHeight);
    }

    /// <summary>Adds the mossy rocks of a waterfall to the mesh.</summary>
    public static void AddWaterfallRock(this MeshBuilder mesh, Colour rock)
    {
        mesh.Paint = rock.WithGloss(.25f);
        mesh.AddMetaballs([new(-2, 1.6f, .9f, 1.7f), new(2, 1.5f, .9f, 1.6f), new(0, 1.8f, 1.5f, 1.9f), new(-1.4f, 3.3f, 1.2f, 1.1f),
            new(1.5f, 3.2f, 1.2f, 1)], blendDistance: .3f, detail: 12, Garden.GroundCutHeight);
        mesh.Paint = Palette.Lime.Mix(Palette.Leaf, .4f).WithGloss(.3f);
        (float X, float Y, float Z, float Size)[] mossPatches =
        [
            (-1.5f, 4.05f, 1.2f, 1f),
            (1.6f, 3.9f, 1.2f, .92f),
            (-2.75f, 2.75f, .9f, .9f),
            (2.7f, 2.65f, .9f, .8f),
        ];
        foreach (var (x, y, z, size) in mossPatches) mesh.AddSphere(new(x, y, z), new Vector3(size, .42f, size * .85f), detail: 6);
    }
}
