namespace Toybox.Toys.Scenery;

/// <summary>Draws plants of the jungle, the desert, the snow and the sea.</summary>
public static class WildPlants
{
    /// <summary>Adds a snow-covered fir to the mesh.</summary>
    public static void AddSnowFir(this MeshBuilder mesh, Colour needles, int rings = 4)
    {
        mesh.Paint = Palette.Cocoa.WithGloss(.5f);
        mesh.AddRevolved(segments: 14, edgeRadius: .1f, new(.4f, 0), new(.3f, .45f), new(.25f, 1.2f), new(0, 1.2f));
        float height = .8f;
        for (int i = 0; i < rings; i++)
        {
            float radius = 1.5f - i * (1.05f / rings);
            float thickness = .95f - i * .06f;
            mesh.Paint = needles.Mix(Palette.Milk, .04f * i).WithGloss(.5f);
            AddSnowyRing(mesh, height, radius, thickness);
            height += thickness - .04f;
        }
        mesh.Paint = SnowPaint;
        mesh.AddSphere(new(0, height + .1f, 0), radius: .3f, detail: 5);
    }

    // Adds a ring of needles, and the snow that hangs over its edge.
    static void AddSnowyRing(MeshBuilder mesh, float height, float radius, float thickness)
    {
        mesh.AddRevolved(new(0, height, 0), segments: 24, edgeRadius: .3f,
            new(0, 0), new(radius, 0), new(radius * .62f, thickness), new(0, thickness));
        mesh.Paint = SnowPaint;
        mesh.AddRevolved(new(0, height + thickness * .5f, 0), segments: 24, edgeRadius: .16f,
            new(radius * .7f, 0), new(radius * .9f, -.05f), new(radius * .62f, thickness * .56f), new(0, thickness * .58f));
    }

    internal static readonly Paint SnowPaint = Palette.Milk.Mix(Palette.Sky, .08f).WithGloss(.35f);

    /// <summary>Adds a tall, crooked tree with umbrella-shaped foliage and lianas to the mesh.</summary>
    public static void AddJungleTree(this MeshBuilder mesh, Colour leaves, Colour blossom)
    {
        DrawJungleTrunk(mesh);
        DrawCanopies(mesh, leaves);
        DrawBlossoms(mesh, blossom);
        if (mesh.Level == DetailLevel.Far) return;
        AddLiana(mesh, new(-1.2f, 4.5f, -.5f), length: 2.6f, phase: 0);
        AddLiana(mesh, new(1.3f, 4.45f, -.6f), length: 2.1f, phase: 1);
    }

    static void DrawJungleTrunk(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Pine, .2f).WithGloss(.4f);
        mesh.AddTube(segments: 12, t => .62f - .28f * MathF.Sin(t * 2.2f),
            new(-.1f, -.05f, 0), new(.15f, 1.8f, 0), new(-.1f, 3.8f, 0), new(.2f, 5.6f, 0));
        foreach (var direction in Angle.Directions(5, startAngle: 20)) DrawRoot(mesh, direction);
        DrawBranch(mesh);
    }

    static void DrawRoot(MeshBuilder mesh, Vector2 direction) =>
        mesh.AddTube(segments: 8, t => .26f - .16f * t, new(direction.X * .2f, .75f, direction.Y * .2f),
            new(direction.X * .75f, .22f, direction.Y * .75f), new(direction.X * 1.15f, .02f, direction.Y * 1.15f));

    static void DrawBranch(MeshBuilder mesh) =>
        mesh.AddTube(segments: 8, t => .2f - .08f * t, new(0, 3.6f, 0), new(-1, 4.5f, -.1f), new(-1.6f, 4.9f, -.1f));

    static void DrawCanopies(MeshBuilder mesh, Colour leaves)
    {
        (float X, float Y, float Z, float Size, float Shade)[] canopies =
        [
            (.2f, 5.6f, 0f, 2.3f, 0f),
            (-1.7f, 4.85f, -.2f, 1.35f, .25f),
            (1.55f, 4.75f, -.3f, 1.15f, .4f),
        ];
        foreach (var (x, y, z, size, shade) in canopies)
        {
            var foliage = CreateFoliage(new(x, y, z), size);
            mesh.Paint = leaves.Mix(Palette.Lime, shade).WithGloss(.55f);
            mesh.AddMetaballs([.. foliage], blendDistance: .2f, detail: 10, floor: y - size * .22f);
        }
    }

    static void DrawBlossoms(MeshBuilder mesh, Colour colour)
    {
        (float X, float Y, float Z)[] blossoms =
        [
            (-.6f, 5.75f, -1.85f),
            (.9f, 6, -1.75f),
            (.15f, 6.6f, -1.2f),
            (-2.1f, 4.95f, -1.2f),
            (1.75f, 4.85f, -1.2f),
        ];
        mesh.Paint = colour;
        foreach (var (x, y, z) in blossoms) mesh.AddSphere(new(x, y, z), radius: .2f, detail: 4);
    }

    // Returns the centres and radii of the balls that form a canopy: a large one in the middle, and six around it.
    static IEnumerable<Vector4> CreateFoliage(Vector3 centre, float size)
    {
        yield return new(centre, size * .52f);
        foreach (var direction in Angle.Directions(6, startAngle: centre.X * 50))
        {
            Vector3 position = new(centre.X + direction.X * size * .55f, centre.Y - .05f * size, centre.Z + direction.Y * size * .5f);
            yield return new(position, size * .4f);
        }
    }

    /// <summary>Adds a liana that hangs down from a point to the mesh.</summary>
    public static void AddLiana(this MeshBuilder mesh, Vector3 from, float length, int phase = 0)
    {
        mesh.Paint = Palette.Leaf.Mix(Palette.Pine, .4f).WithGloss(.4f);
        Vector3 PointAt(float t) => from + new Vector3(.12f * MathF.Sin(t * 7 + phase), -length * t, .05f * MathF.Cos(t * 5));
        mesh.AddTube(radius: .06f, segments: 6, [.. Enumerable.Range(0, 6).Select(i => PointAt(i / 5f))]);
        mesh.Paint = Palette.Lime.Mix(Palette.Leaf, .35f).WithGloss(.5f);
        int leaves = (int)(length * 2.2f);
        for (int i = 1; i <= leaves; i++)
            using (mesh.PushTransform(PointAt(i / (float)leaves), yaw: i * 140, roll: -35))
                mesh.AddSphere(new(.17f, 0, 0), new Vector3(.19f, .05f, .1f), detail: 3);
    }

    /// <summary>Adds a plant with large leaves around its centre to the mesh.</summary>
    public static void AddBroadLeaf(this MeshBuilder mesh, Colour leaves, int count = 6, float height = 1.6f)
    {
        for (int i = 0; i < count; i++)
        {
            mesh.Paint = leaves.Mix(Palette.Lime, i % 2 * .35f).WithGloss(.55f);
            float reach = .75f + i % 3 * .16f;
            using (mesh.PushTransform(Vector3.Zero, yaw: i * 360f / count + i % 2 * 9))
            using (mesh.PushScale(z: 3.4f))
                mesh.AddTube(segments: 8, t => .025f + .085f * MathF.Sin(MathF.PI * MathF.Pow(t, 2.2f)), new(0, 0, 0),
                    new(reach * .3f, height * .55f, 0), new(reach * .95f, height * .95f, 0), new(reach * 1.7f, height * .8f, 0),
                    new(reach * 2.1f, height * .35f, 0));
        }
    }

    /// <summary>Adds a cactus to the mesh, with up to two arms that bend upwards.</summary>
    public static void AddCactus(this MeshBuilder mesh, Colour skin, Colour blossom, int arms = 2)
    {
        mesh.Paint = skin.WithGloss(.6f);
        void Limb(float radius, params ReadOnlySpan<Vector3> points) => mesh.AddTube(radius, segments: 14, points);
        Limb(.52f, new(0, -.05f, 0), new(0, 3, 0));
        if (arms > 0) Limb(.3f, new(0, 1.35f, 0), new(.85f, 1.35f, 0), new(1.12f, 1.7f, 0), new(1.12f, 2.5f, 0));
        if (arms > 1) Limb(.27f, new(0, 1.9f, 0), new(-.8f, 1.9f, 0), new(-1.05f, 2.2f, 0), new(-1.05f, 2.75f, 0));
        if (mesh.Level == DetailLevel.Near)
        {
            mesh.Paint = skin.Mix(Palette.Milk, .4f).WithGloss(.5f);
            foreach (var direction in Angle.Directions(8, startAngle: 22))
                for (int i = 0; i < 5; i++)
                    mesh.AddSphere(new(direction.X * .52f, .45f + i * .55f + direction.X * .1f, direction.Y * .52f),
                        radius: .05f, detail: 2);
        }
        mesh.Paint = blossom;
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere(new(direction.X * .2f, 3.56f, direction.Y * .2f), new Vector3(.17f, .12f, .17f), detail: 4);
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(0, 3.64f, 0), radius: .12f, detail: 4);
    }

    /// <summary>Adds a small, round cactus to the mesh.</summary>
    public static void AddBallCactus(this MeshBuilder mesh, Colour skin, Colour blossom)
    {
        mesh.Paint = skin.WithGloss(.6f);
        using (mesh.PushScale(y: 1.25f))
            mesh.AddMetaballs([.. Angle.Directions(9).Select(direction => new Vector4(.26f * direction.X, .36f, .26f * direction.Y, .4f))],
                blendDistance: .03f, detail: 12, Garden.GroundCutHeight);
        mesh.Paint = blossom;
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere(new(direction.X * .17f, .95f, direction.Y * .17f), new Vector3(.15f, .1f, .15f), detail: 4);
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(0, 1.02f, 0), radius: .1f, detail: 4);
    }

    /// <summary>Adds long blades of sea grass to the mesh.</summary>
    public static void AddSeaGrass(this MeshBuilder mesh, Colour colour, int blades = 7, float height = 2.6f)
    {
        for (int i = 0; i < blades; i++)
        {
            float x = (i - (blades - 1) / 2f) * .2f;
            float bladeHeight = height * (.6f + .4f * MathF.Sin(i * 2.1f + 1) * .5f + .2f);
            float bend = .2f + .08f * MathF.Sin(i * 1.7f);
            mesh.Paint = colour.Mix(Palette.Lime, i % 3 * .22f).WithGloss(.5f);
            using (mesh.PushScale(z: .45f))
                mesh.AddTube(segments: 7, t => .05f + .1f * MathF.Sin(.6f + 2.3f * t), new(x, -.05f, i % 2 * .5f),
                    new(x + bend, bladeHeight * .33f, i % 2 * .5f), new(x - bend, bladeHeight * .66f, i % 2 * .5f),
                    new(x + bend * 1.6f, bladeHeight, i % 2 * .5f));
        }
    }

    /// <summary>Adds a branching coral with round ends to the mesh.</summary>
    public static void AddBranchCoral(this MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.6f);
        AddBranch(new(0, .1f, 0), lean: 4, angle: 0, length: 1, thickness: .24f, forks: 2);
        AddBranch(new(.2f, .08f, 0), lean: -38, angle: 10, length: .8f, thickness: .2f, forks: 1);
        AddBranch(new(-.2f, .08f, 0), lean: 42, angle: -10, length: .75f, thickness: .2f, forks: 1);

        void AddBranch(Vector3 from, float lean, float angle, float length, float thickness, int forks)
        {
            var direction = Vector3.Transform(Vector3.UnitY, Angle.Euler(0, angle, lean));
            var end = from + direction * length;
            mesh.AddTube(mesh.Level == DetailLevel.Near ? 9 : 7, t => thickness * (1 - .15f * t), from,
                Vector3.Lerp(from, end, .5f) + new Vector3(0, .05f, 0), end);
            if (forks == 0) return;
            AddBranch(Vector3.Lerp(from, end, .78f), lean - 34, angle + 20, length * .72f, thickness * .8f, forks - 1);
            AddBranch(Vector3.Lerp(from, end, .88f), lean + 30, angle - 25, length * .75f, thickness * .8f, forks - 1);
        }
    }

    /// <summary>Adds a coral of round tubes with different heights to the mesh.</summary>
    public static void AddTubeCoral(this MeshBuilder mesh, Colour colour)
    {
        const float MaxHeight = 1.7f;
        (float X, float Z, float Height, float Size)[] tubes =
        [
            (0f, .15f, MaxHeight, .34f),
            (-.55f, 0f, 1.25f, .3f),
            (.55f, -.05f, 1.05f, .3f),
            (-.2f, -.45f, .8f, .26f),
            (.35f, -.5f, .6f, .24f),
        ];
        foreach (var (x, z, height, size) in tubes)
            using (mesh.PushTransform(x, 0, z))
            {
                mesh.Paint = colour.Mix(Palette.Milk, (MaxHeight - height) * .2f).WithGloss(.6f);
                mesh.AddRevolved(segments: 16, edgeRadius: .08f,
                    new(size * .8f, 0), new(size, height), new(size * .66f, height), new(size * .6f, height - .25f), new(0, height - .3f));
            }
    }

    /// <summary>Adds a round coral with a maze-like surface to the mesh.</summary>
    public static void AddBrainCoral(this MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.5f);
        using (mesh.PushTransform(0, .15f, 0))
        using (mesh.PushScale(z: .9f))
            mesh.AddRevolved(segments: 30, Outline.Arc(new(1, .85f), mesh.GetStepCount(12, min: 6), from: .42f, to: 1));
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = colour.Mix(Palette.Milk, .35f).WithGloss(.5f);
        for (int i = 0; i < 5; i++)
            mesh.AddTube(radius: .055f, segments: 5, CreateGroove(y: .25f + i * .16f, phase: i * 2));

        // Returns the points of a wavy line around the coral.
        static Vector3[] CreateGroove(float y, int phase)
        {
            const int Steps = 16;
            var line = new Vector3[Steps + 1];
            for (int step = 0; step <= Steps; step++)
            {
                float angle = step * MathF.Tau / Steps;
                float waveY = y + .05f * MathF.Sin(angle * 5 + phase);
                float radius = GetRadius(waveY);
                line[step] = new(MathF.Cos(angle) * radius, waveY, MathF.Sin(angle) * radius * .9f);
            }
            return line;
        }

        // Returns the radius of the coral at a height.
        static float GetRadius(float y) => MathF.Sqrt(MathF.Max(1 - MathF.Pow((y - .15f) / .85f, 2), 0));
    }

    /// <summary>Adds a mushroom with a dotted cap to the mesh.</summary>
    public static void AddMushroom(this MeshBuilder mesh, Colour hat, Colour dots, float size = 1)
    {
        using var _ = mesh.PushTransform(Vector3.Zero, scale: size);
        mesh.Paint = Palette.Milk.Mix(Palette.Straw, .25f).WithGloss(.4f);
        mesh.AddRevolved(segments: 18, edgeRadius: .12f, new(0, 0), new(.36f, 0), new(.3f, .5f), new(.26f, .9f), new(0, .95f));
        mesh.Paint = Palette.Straw.WithGloss(.3f);
        mesh.AddRevolved(new(0, .8f, 0), segments: 24, Outline.SmoothOpen(new(.2f, .02f), new(.85f, 0), new(.88f, .08f)));
        mesh.Paint = hat;
        mesh.AddRevolved(new(0, .82f, 0), segments: 26,
            Outline.SmoothOpen(new(.86f, -.02f), new(.95f, .1f), new(.88f, .35f), new(.66f, .6f), new(.36f, .76f), new(0, .82f)));
        mesh.Paint = dots;
        (float Angle, float Lean)[] dotAngles =
        [
            (0f, 0f), (-90f, 40f), (-18f, 44f), (54f, 42f), (126f, 43f), (198f, 44f), (-54f, 70f), (-126f, 70f),
            (18f, 70f), (90f, 70f), (162f, 70f),
        ];
        foreach (var (angle, lean) in dotAngles)
        {
            // The dots on the mushroom are spheres that are sunk into the cap, so that only a small part of each is visible.
            Vector2 up = Angle.Direction(90 - lean);
            Vector2 around = Angle.Direction(angle);
            var position = new Vector3(.93f * up.X * around.X, .8f * up.Y, .93f * up.X * around.Y);
            mesh.AddSphere(position * .86f + new Vector3(0, .84f, 0), radius: .2f, detail: 5);
        }
    }

    /// <summary>Adds a tall sunflower to the mesh.</summary>
    public static void AddSunflower(this MeshBuilder mesh, float height = 3)
    {
        mesh.Paint = Palette.Leaf;
        mesh.AddTube(radius: .1f, segments: 8, new(0, 0, 0), new(.08f, height * .5f, 0), new(0, height, 0));
        foreach (var (y, side) in new[] { (.35f, 1f), (.55f, -1f) })
            using (mesh.PushTransform(new Vector3(side * .35f, height * y, -.05f), roll: side * 24))
                mesh.AddSphere(default, new Vector3(.42f, .08f, .22f), detail: 5);
        using (mesh.PushTransform(new Vector3(0, height + .15f, -.1f), pitch: 14))
        {
            mesh.Paint = Palette.Honey;
            mesh.AddExtruded(Garden.CreatePetals(mesh, count: 12, inner: .55f, outer: .95f), thickness: .18f, edgeRadius: .08f);
            mesh.Paint = Palette.Cocoa.WithGloss(.4f);
            mesh.AddSphere(new(0, 0, -.1f), new Vector3(.5f, .5f, .18f), detail: 7);
        }
    }

    public static void AddTulip(this MeshBuilder mesh, Colour petals)
    {
        mesh.Paint = Palette.Leaf;
        mesh.AddTube(radius: .06f, segments: 6, new(0, 0, 0), new(0, .8f, 0));
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.PushScale(z: 2))
                mesh.AddTube(segments: 6, t => .03f + .05f * MathF.Sin(t * MathF.PI),
                    new(0, 0, 0), new(side * .2f, .35f, 0), new(side * .3f, .75f, 0));
        mesh.Paint = petals;
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere(new(direction.X * .1f, 1, direction.Y * .1f), new Vector3(.17f, .27f, .17f), detail: 5);
    }

    /// <summary>Adds three jointed canes of bamboo to the mesh.</summary>
    public static void AddBamboo(this MeshBuilder mesh, Colour colour)
    {
        foreach (var (x, z, height) in new[] { (-.5f, .1f, 4.6f), (.05f, -.15f, 5.4f), (.55f, .15f, 3.9f) })
        {
            int parts = (int)(height / .9f);
            for (int i = 0; i < parts; i++)
            {
                mesh.Paint = colour.Mix(Palette.Lime, .3f + i % 2 * .12f).WithGloss(.7f);
                mesh.AddRevolved(new(x, i * height / parts, z), segments: 12, edgeRadius: .05f,
                    new(.19f, 0), new(.15f, .1f), new(.15f, height / parts - .08f), new(.19f, height / parts), new(0, height / parts));
            }
            mesh.Paint = Palette.Leaf.Mix(Palette.Lime, .3f).WithGloss(.5f);
            for (int i = 0; i < 5; i++)
                using (mesh.PushTransform(new Vector3(x, height * (.62f + i * .085f), z), yaw: i * 140 + x * 90, roll: -28))
                    mesh.AddSphere(new(.48f, 0, 0), new Vector3(.42f, .04f, .12f), detail: 4);
        }
    }

    /// <summary>Adds a tree without leaves to the mesh.</summary>
    public static void AddBareTree(this MeshBuilder mesh, Colour bark, bool snow)
    {
        mesh.Paint = bark.WithGloss(.4f);
        mesh.AddTube(segments: 11, t => .42f - .22f * t, new(0, -.05f, 0), new(.08f, 1.4f, 0), new(-.05f, 2.8f, 0), new(.1f, 4.1f, 0));
        Vector3[][] boughs =
        [
            [new(0, 1.9f, 0), new(.8f, 2.7f, 0), new(1.35f, 3.6f, -.1f)], [new(0, 2.3f, 0), new(-.8f, 2.9f, .1f), new(-1.45f, 3.9f, 0)],
            [new(.7f, 2.6f, 0), new(1.4f, 2.75f, .1f), new(1.85f, 3.1f, .1f)],
            [new(-.85f, 3, 0), new(-1.5f, 3, -.1f), new(-1.95f, 3.25f, -.1f)],
            [new(0, 3.1f, 0), new(.45f, 3.7f, .2f), new(.6f, 4.5f, .2f)],
        ];
        foreach (var bough in boughs) mesh.AddTube(segments: 8, t => .19f - .1f * t, bough);
        if (!snow) return;
        mesh.Paint = SnowPaint;
        foreach (var bough in boughs)
            for (int i = 1; i < 3; i++) mesh.AddSphere(bough[i] + new Vector3(0, .1f, 0), new Vector3(.26f, .14f, .2f), detail: 4);
        mesh.AddSphere(new(.1f, 4.15f, 0), new Vector3(.24f, .16f, .22f), detail: 4);
    }

    /// <summary>Adds a tree stump with annual rings to the mesh.</summary>
    public static void AddStump(this MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.WithGloss(.35f);
        mesh.AddRevolved(segments: 20, edgeRadius: .1f, new(.85f, 0), new(.66f, .3f), new(.62f, .82f), new(0, .82f));
        foreach (var direction in Angle.Directions(4, startAngle: 30))
            mesh.AddTube(segments: 8, t => .2f - .1f * t,
                new(direction.X * .55f, .2f, direction.Y * .55f), new(direction.X * 1.05f, .04f, direction.Y * 1.05f));
        for (int i = 0; i < 3; i++)
        {
            mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, i % 2 * .3f).WithGloss(.3f);
            float size = .55f - i * .17f;
            mesh.AddRevolved(new(0, .8f + i * .012f, 0), segments: 20,
                Outline.SmoothOpen(new(size, 0), new(size - .03f, .04f), new(0, .045f)));
        }
    }

    /// <summary>Adds a log to the mesh. It lies along the x axis.</summary>
    public static void AddLog(this MeshBuilder mesh, float length = 3)
    {
        using var _ = mesh.PushTransform(new Vector3(-length / 2, .5f, 0), roll: -90);
        mesh.Paint = Palette.Cocoa.WithGloss(.35f);
        mesh.AddRevolved(segments: 20, edgeRadius: .09f, new(.38f, 0), new(.5f, 0), new(.5f, length), new(.38f, length));
        mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .12f).WithGloss(.3f);
        mesh.AddRevolved(segments: 20, edgeRadius: .03f, new(0, -.01f), new(.42f, -.01f), new(.42f, length + .01f), new(0, length + .01f));
    }
}
