using static Toybox.Curves;

namespace Toybox.Toys.Scenery;

/// <summary>Models of playhouses: tents, igloos, tree houses and castles.</summary>
static class Shelters
{
    /// <summary>Draws a ridge tent that is open towards the camera.</summary>
    public static void DrawTent(MeshBuilder mesh, Colour cloth, Colour trim)
    {
        const float HalfWidth = 2.3f;
        const float Height = 3.5f;
        const float Depth = 4;
        const int StripeCount = 4;
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            DrawRoofHalf(side);
            DrawDoorFlap(side);
            DrawGuyRope(side);
        }
        DrawBackAndFloor();
        DrawFlag();

        void DrawRoofHalf(float side)
        {
            Vector2 foot = new(side * HalfWidth, 0);
            Vector2 top = new(0, Height);
            Vector2 clothThickness = new(side * .16f, .1f);
            Vector2 ridge = top + clothThickness * .4f + new Vector2(0, .1f);
            var profile = mesh.RoundedOutline(.05f, foot, foot + clothThickness, ridge, top);
            for (int i = 0; i < StripeCount; i++)
            {
                mesh.Paint = (i % 2 == 0 ? cloth : trim).WithGloss(.15f);
                using (mesh.PushTransform(0, 0, (i - 1.5f) * Depth / StripeCount))
                    mesh.AddExtruded(profile, thickness: Depth / StripeCount + .01f, edgeRadius: .05f);
            }
        }

        void DrawDoorFlap(float side)
        {
            Vector3 tie = new(side * 1.5f, 1.3f, -Depth / 2 - .1f);
            mesh.Paint = trim.WithGloss(.15f);
            mesh.AddTube(segments: 9, t => .24f - .14f * MathF.Sin(t * MathF.PI),
                new(side * .25f, Height - .5f, -Depth / 2), tie, new(side * 2, .2f, -Depth / 2));
            mesh.Paint = Palette.Honey;
            mesh.AddSphere(tie with { Z = -Depth / 2 - .12f }, radius: .17f, detail: 4);
        }

        void DrawGuyRope(float side)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddTube(radius: .04f, segments: 5, new(side * 1.3f, 1.6f, 0), new(side * 3, .05f, 0));
            mesh.Paint = Palette.Cocoa;
            mesh.AddTube(radius: .08f, segments: 6, new(side * 2.95f, -.1f, 0), new(side * 3.1f, .32f, 0));
        }

        void DrawBackAndFloor()
        {
            var back = mesh.RoundedOutline(.1f, new(-HalfWidth, 0), new(HalfWidth, 0), new(0, Height));
            mesh.Paint = cloth.Mix(Palette.Night, .3f).WithGloss(.05f);
            using (mesh.PushTransform(0, 0, Depth / 2 - .08f)) mesh.AddExtruded(back, thickness: .12f, edgeRadius: .05f);
            mesh.AddStandingBox(new(2 * HalfWidth - .2f, .08f, Depth - .2f), edgeRadius: .03f, steps: 1);
        }

        void DrawFlag()
        {
            const float PoleZ = -Depth / 2 - .15f;
            var flag = mesh.RoundedOutline(.05f, new(0, 0), new(0, .45f), new(.75f, .22f));
            mesh.Paint = Palette.Straw;
            mesh.AddTube(radius: .09f, segments: 8, new(0, Height - .3f, PoleZ), new(0, Height + .55f, PoleZ));
            mesh.Paint = Palette.Poppy;
            using (mesh.PushTransform(0, Height + .1f, PoleZ)) mesh.AddExtruded(flag, thickness: .08f, edgeRadius: .03f);
        }
    }

    /// <summary>Draws an igloo: a dome of snow bricks with a short tunnel.</summary>
    public static void DrawIgloo(MeshBuilder mesh)
    {
        const float Radius = 2.6f;
        DrawDome();
        DrawInside();
        DrawTunnel();

        void DrawDome()
        {
            int rows = mesh.Level == DetailLevel.Far ? 3 : 5;
            for (int row = 0; row < rows; row++)
            {
                float lowerAngle = 90f * row / rows;
                float upperAngle = 90f * (row + 1) / rows;
                Vector2 lower = Angle.Direction(lowerAngle) * Radius * new Vector2(1, .95f);
                Vector2 upper = Angle.Direction(upperAngle) * Radius * new Vector2(1, .95f);
                int bricks = Math.Max(4, (int)(lower.X * 4.2f));
                for (int i = 0; i < bricks; i++)
                {
                    float startAngle = 360f * (i + row % 2 * .5f) / bricks;
                    float endAngle = startAngle + 360f / bricks;
                    float joint = 3 / (lower.X + .5f);
                    int gloss = 90 + (i * 7 + row * 3) % 4 * 10;
                    float protrusion = (i * 5 + row) % 3 * .02f;
                    mesh.Paint = WildPlants.SnowPaint with { Gloss = (byte)gloss };
                    DrawBrick(mesh, lower, upper, startAngle + joint, endAngle, protrusion);
                }
            }
        }

        void DrawInside()
        {
            var dome = Outline.Arc(new(Radius * .985f, Radius * .935f), mesh.GetStepCount(10, min: 5), from: .5f, to: 1);
            mesh.Paint = Palette.Sky.Mix(Palette.Milk, .35f).WithGloss(.3f);
            mesh.AddRevolved(segments: 24, dome);
        }

        void DrawTunnel()
        {
            const int BrickCount = 7;
            const float FloorHeight = .3f, TunnelZ = -Radius - .15f, Joint = 1.5f;
            for (int i = 0; i < BrickCount; i++)
            {
                float startAngle = 180f * i / BrickCount + Joint;
                float endAngle = 180f * (i + 1) / BrickCount - Joint;
                var brick = Angle.RingSector(inner: 1.15f, outer: 1.6f, startAngle, endAngle, mesh.GetStepCount(3));
                mesh.Paint = WildPlants.SnowPaint;
                using (mesh.PushTransform(0, FloorHeight, TunnelZ))
                    mesh.AddExtruded(Outline.RoundedClosed(radius: .05f, steps: 1, brick), thickness: 1.5f, edgeRadius: .1f);
            }
            foreach (float x in stackalloc[] { -1.375f, 1.375f })
                mesh.AddStandingBox(x, -.05f, TunnelZ, new(.45f, .38f, 1.5f), edgeRadius: .1f, steps: 1);
            using (mesh.PushTransform(0, FloorHeight, -Radius - .2f)) DrawDarkness();
        }

        void DrawDarkness()
        {
            const float HalfWidth = 1.2f;
            var arch = Angle.DirectionsBetween(0, 180, steps: 8).Select(direction => direction * HalfWidth);
            var outline = mesh.RoundedOutline(.02f, [new(HalfWidth, -.3f), .. arch, new(-HalfWidth, -.3f)]);
            mesh.Paint = Palette.Night.Mix(Palette.Ocean, .5f).WithGloss(0);
            mesh.AddExtruded(outline, thickness: .1f, edgeRadius: .02f);
        }
    }

    // Draws a snow brick of an igloo, between two heights and two angles.
    static void DrawBrick(MeshBuilder mesh, Vector2 lower, Vector2 upper, float from, float to, float protrusion)
    {
        int parts = mesh.GetStepCount(3);
        uint[]? previousRow = null;
        for (int i = 0; i <= parts; i++)
        {
            var direction = Angle.Direction(from + (to - from) * i / parts);
            uint[] row =
            [
                AddCorner(direction, .02f, lift: -.06f, lean: -1.5f),
                AddCorner(direction, .1f, lift: .03f, lean: -.3f),
                AddCorner(direction, .9f, lift: .03f, lean: .3f),
                AddCorner(direction, .98f, lift: -.06f, lean: 1.5f),
            ];
            if (previousRow is not null)
                for (int k = 0; k < 3; k++) mesh.AddQuad(previousRow[k], previousRow[k + 1], row[k + 1], row[k]);
            previousRow = row;
        }

        uint AddCorner(Vector2 direction, float progress, float lift, float lean)
        {
            var position = Vector2.Lerp(lower, upper, progress);
            var normal = Vector2.Normalize(position + new Vector2(0, lean));
            position = Vector2.Normalize(position) * (lower.Length() + .03f + protrusion + lift);
            return mesh.AddVertex(new(position.X * direction.X, position.Y, position.X * direction.Y),
                new(normal.X * direction.X, normal.Y, normal.X * direction.Y));
        }
    }

    /// <summary>Creates a tree house: a hut between branches, with a deck, a ladder and a swing.</summary>
    public static Toy CreateTreeHouse(Colour leaves, Colour walls, Colour roof)
    {
        const float DeckHeight = 3.6f;
        const float HutX = -.9f;
        const float HutFloor = DeckHeight - .1f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawTrunkAndBranches(mesh);
            DrawFoliage(mesh);
            DrawDeck(mesh);
            DrawHut(mesh);
            DrawRailing(mesh);
            // Draw a ladder that leans against the deck of the tree house.
            using (mesh.PushTransform(new Vector3(-2.35f, 0, -2.75f), pitch: -78))
                Lorries.DrawLadder(mesh, length: 3.9f, width: 1, Palette.Honey);
        }));
        model.AddBone(Joint.Stick, Joint.Body, new(4, 5.75f, .4f));
        model.AddPart(Joint.Stick, Model.Create(DrawSwing));
        return new()
        {
            Name = "Tree house",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets =
            [
                new(SocketKind.Stand, new(-.9f, DeckHeight, -.2f), new(0, 180, 0), CustomName: "Hut"),
                new(SocketKind.Stand, new(1.9f, DeckHeight, -1), new(0, 180, 0), CustomName: "Deck"),
                new(SocketKind.Seat, new(0, -4.3f, 0), new(0, 180, 0), Joint.Stick, CustomName: "Swing"),
            ],
        };

        void DrawTrunkAndBranches(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Cocoa.WithGloss(.4f);
            mesh.AddTube(segments: 14, t => 1.05f - .5f * t, new(0, -.05f, .6f), new(.1f, 2, .6f), new(0, 4.4f, .9f), new(.1f, 8, 1.3f));
            foreach (var direction in Angle.Directions(5, startAngle: 12))
                mesh.AddTube(segments: 8, t => .42f - .28f * t, new(direction.X * .5f, .9f, .6f + direction.Y * .5f),
                    new(direction.X * 1.2f, .25f, .6f + direction.Y * 1.2f), new(direction.X * 1.8f, .02f, .6f + direction.Y * 1.8f));
            mesh.AddTube(segments: 10, t => .42f - .18f * t, new(0, 4.6f, 1), new(-2, 6, 1), new(-3.3f, 7.2f, .8f));
            mesh.AddTube(segments: 10, t => .42f - .18f * t,
                new(0, 4.3f, 1), new(2.4f, 5.4f, .9f), new(3.9f, 5.9f, .6f), new(4.6f, 5.9f, .2f));
        }

        void DrawFoliage(MeshBuilder mesh)
        {
            (float X, float Y, float Z, float Size, float Shade)[] crowns =
            [
                (0f, 9f, 1.4f, 2.5f, 0f),
                (-3.1f, 7.9f, 1.2f, 1.9f, .15f),
                (3.2f, 7.4f, 1.3f, 1.8f, .25f),
            ];
            foreach (var (x, y, z, size, shade) in crowns)
            {
                mesh.Paint = leaves.Mix(Palette.Lime, shade).WithGloss(.55f);
                var foliage = Angle.Directions(6, startAngle: x * 40)
                    .Select(direction => new Vector4(x + direction.X * size * .6f, y + direction.Y * size * .3f, z - .2f, size * .46f));
                mesh.AddMetaballs([new(x, y, z, size * .62f), .. foliage], blendDistance: .15f, detail: 11);
            }
        }

        void DrawDeck(MeshBuilder mesh)
        {
            for (int i = 0; i < 7; i++)
            {
                mesh.Paint = walls.Mix(Palette.Cocoa, .2f + i % 2 * .12f).WithGloss(.4f);
                mesh.AddBox((i - 3) * .86f, DeckHeight - .2f, -.3f, new(.83f, .24f, 3.4f), edgeRadius: .08f, steps: 1);
            }
        }

        void DrawHut(MeshBuilder mesh)
        {
            var hut = mesh.RoundedOutline(.12f, new(-1.75f, 0), new(1.75f, 0), new(1.75f, 3.1f), new(0, 4.4f), new(-1.75f, 3.1f));

            mesh.Paint = walls.WithGloss(.4f);
            using (mesh.PushTransform(HutX, HutFloor,  -.9f))
                mesh.AddExtruded(hut, thickness: .26f, edgeRadius: .09f, CreateOpening(halfWidth: 1.15f, bottom: .12f, height: 3));
            using (mesh.PushTransform(HutX, HutFloor,  1.1f)) mesh.AddExtruded(hut, thickness: .26f, edgeRadius: .09f);
            foreach (float x in stackalloc[] { -1.62f, 1.62f })
                mesh.AddStandingBox(HutX + x, HutFloor,  .1f, new(.24f, 3.1f, 2), edgeRadius: .08f, steps: 1);
            DrawHutRoof(mesh);

            Outline CreateOpening(float halfWidth, float bottom, float height)
            {
                var arch = Angle.DirectionsBetween(0, 180, mesh.GetStepCount(8, min: 4))
                    .Select(direction => direction * halfWidth + new Vector2(0, height - halfWidth));
                return mesh.RoundedOutline(.04f, [new(-halfWidth, bottom), new(halfWidth, bottom), .. arch]);
            }
        }

        void DrawHutRoof(MeshBuilder mesh)
        {
            mesh.Paint = roof.WithGloss(.5f);
            foreach (float side in stackalloc[] { -1f, 1f })
            {
                Vector2 foot = new(side * 2.25f, 2.65f);
                Vector2 top = new(0, 4.32f);
                Vector2 up = new(0, .34f);
                using (mesh.PushTransform(HutX, HutFloor,  .05f))
                    mesh.AddExtruded(mesh.RoundedOutline(.1f, foot, top, top + up, foot + up), thickness: 2.9f, edgeRadius: .12f);
            }
        }

        void DrawRailing(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            foreach (float x in stackalloc[] { 1.15f, 1.95f, 2.8f })
                mesh.AddTube(radius: .09f, segments: 7, new(x, DeckHeight, -1.9f), new(x, DeckHeight + 1.1f, -1.9f));
            mesh.AddTube(radius: .1f, segments: 7, new(1.1f, DeckHeight + 1.1f, -1.9f), new(2.85f, DeckHeight + 1.1f, -1.9f));
            mesh.AddTube(radius: .1f, segments: 7, new(2.85f, DeckHeight + 1.1f, -1.9f), new(2.85f, DeckHeight + 1.1f, 1));
        }

        void DrawSwing(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Straw;
            foreach (float x in stackalloc[] { -.8f, .8f })
                mesh.AddTube(radius: .05f, segments: 6, new(x * .6f, .15f, 0), new(x, -4.35f, 0));
            mesh.Paint = Palette.Poppy;
            mesh.AddBox(0, -4.4f, 0, new(1.9f, .18f, .85f), edgeRadius: .08f);
        }
    }

    /// <summary>Creates a castle with pointed towers, a drawbridge, and places for guards.</summary>
    public static Toy CreateCastle(Colour stone, Colour roof, Colour flag)
    {
        const float HalfWidth = 3.7f;
        const float WallHeight = 3.9f;
        const float FrontZ = -1.5f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawWalls(mesh);
            DrawTowers(mesh);
            DrawStones(mesh);
            mesh.Paint = Palette.Night.Mix(Palette.Cocoa, .35f).WithGloss(0);
            mesh.AddStandingBox(0, 0, 1.3f, new(2 * HalfWidth - 1, 3.2f, .1f), edgeRadius: .02f, steps: 1);
        }));
        model.AddBone(Joint.Lid, Joint.Body, new(0, .08f, FrontZ - .5f));
        model.AddPart(Joint.Lid, Model.Create(DrawDrawbridge));
        return new()
        {
            Name = "Castle",
            RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: 1.9f, (pose, open) => pose.Rotate(Joint.Lid, x: 88 * open)),
            Sockets =
            [
                new(SocketKind.Stand, new(-1.1f, WallHeight - .3f, -.4f), new(0, 180, 0), CustomName: "Watch"),
                new(SocketKind.Stand, new(0, .05f, 0), new(0, 180, 0), CustomName: "Gate"),
            ],
        };

        void DrawWalls(MeshBuilder mesh)
        {
            const float GateRadius = 1.3f;
            var arch = Angle.DirectionsBetween(180, 0, mesh.GetStepCount(12, min: 5))
                .Select(direction => direction * GateRadius + new Vector2(0, 1.9f));
            var front = mesh.RoundedOutline(.05f,
            [
                new(-HalfWidth, 0), new(-GateRadius, 0), .. arch, new(GateRadius, 0), new(HalfWidth, 0),
                new(HalfWidth, WallHeight), new(-HalfWidth, WallHeight),
            ]);
            mesh.Paint = stone.WithGloss(.35f);
            using (mesh.PushTransform(0, 0, FrontZ)) mesh.AddExtruded(front, thickness: .8f, edgeRadius: .1f);
            mesh.AddStandingBox(0, 0, 1.7f, new(2 * HalfWidth, WallHeight, .7f), edgeRadius: .1f, steps: 1);
            foreach (float side in stackalloc[] { -1f, 1f })
                mesh.AddStandingBox(side * HalfWidth, 0, 0, new(.7f, WallHeight, 3), edgeRadius: .1f, steps: 1);
            mesh.AddStandingBox(0, WallHeight - .6f, .1f, new(2 * HalfWidth, .3f, 3.2f), edgeRadius: .08f, steps: 1);
            for (int i = 0; i < 5; i++)
                mesh.AddStandingBox((i - 2) * 1.12f, WallHeight - .05f, FrontZ - .2f, new(.68f, .72f, .42f), edgeRadius: .1f);
        }

        void DrawTowers(MeshBuilder mesh)
        {
            (float X, float Z, float Radius, float Height)[] towers =
            [
                (-HalfWidth, FrontZ + .1f, 1.15f, 5.6f),
                (HalfWidth, FrontZ + .1f, 1.15f, 5.6f),
                (1.7f, 1.3f, 1.25f, 7.9f),
            ];
            foreach (var (x, z, radius, height) in towers)
                using (mesh.PushTransform(x, 0, z)) DrawTower(mesh, radius, height);
        }

        void DrawTower(MeshBuilder mesh, float radius, float height)
        {
            DrawTowerWalls(mesh, radius, height);
            DrawTowerRoof(mesh, radius, height);
            DrawTowerFlag(mesh, roofTop: height + radius * 2.3f, poleFoot: height + radius * 2);
            using (mesh.PushTransform(0, height - 1.9f, -radius + .02f)) DrawTowerWindow(mesh);
        }

        void DrawTowerWalls(MeshBuilder mesh, float radius, float height)
        {
            mesh.Paint = stone.Mix(Palette.Milk, .12f).WithGloss(.35f);
            mesh.AddRevolved(segments: 24, edgeRadius: .1f,
                new(radius * 1.12f, 0), new(radius, .5f), new(radius, height - .5f),
                new(radius * 1.2f, height - .1f), new(radius * 1.2f, height + .35f), new(0, height + .35f));
        }

        void DrawTowerRoof(MeshBuilder mesh, float radius, float height)
        {
            mesh.Paint = roof.WithGloss(.5f);
            mesh.AddRevolved(new(0, height + .3f, 0), segments: 26, edgeRadius: .12f,
                new(0, 0), new(radius * 1.42f, 0), new(radius * 1.3f, .3f), new(.1f, radius * 2.3f), new(0, radius * 2.3f));
        }

        void DrawTowerFlag(MeshBuilder mesh, float roofTop, float poleFoot)
        {
            var cloth = mesh.RoundedOutline(.05f, new(0, 0), new(0, .6f), new(.95f, .3f));
            mesh.Paint = Palette.Milk;
            mesh.AddTube(radius: .05f, segments: 6, new(0, poleFoot, 0), new(0, roofTop + 1.3f, 0));
            mesh.Paint = flag;
            using (mesh.PushTransform(0, roofTop + .75f, 0)) mesh.AddExtruded(cloth, thickness: .1f, edgeRadius: .04f);
        }

        static void DrawTowerWindow(MeshBuilder mesh)
        {
            const float HalfWindowWidth = .24f;
            var arch = Angle.DirectionsBetween(0, 180, steps: 6).Select(direction => direction * HalfWindowWidth + new Vector2(0, .6f));
            var window = mesh.RoundedOutline(.03f, [new(-HalfWindowWidth, 0), new(HalfWindowWidth, 0), .. arch]);
            mesh.Paint = Palette.Night.Mix(Palette.Ocean, .35f).WithGlow(.9f);
            mesh.AddExtruded(window, thickness: .14f, edgeRadius: .03f);
        }

        void DrawStones(MeshBuilder mesh)
        {
            if (mesh.Level != DetailLevel.Near) return;
            mesh.Paint = stone.Mix(Palette.Night, .1f).WithGloss(.3f);
            foreach (var (x, y) in new[] { (-2.1f, 1.1f), (-1.9f, 2.9f), (2f, 2.3f), (2.25f, .7f), (.2f, 3.5f) })
                mesh.AddBox(x, y, FrontZ - .39f, new(.62f, .34f, .1f), edgeRadius: .05f);
        }

        void DrawDrawbridge(MeshBuilder mesh)
        {
            for (int i = 0; i < 4; i++)
            {
                mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .15f + i % 2 * .1f).WithGloss(.4f);
                mesh.AddStandingBox((i - 1.5f) * .7f, 0, 0, new(.67f, 3.35f, .2f), edgeRadius: .07f);
            }
            mesh.Paint = Palette.Honey;
            foreach (float y in stackalloc[] { .6f, 2.7f }) mesh.AddBox(0, y, -.08f, new(2.8f, .22f, .14f), edgeRadius: .06f, steps: 1);
        }
    }
}
