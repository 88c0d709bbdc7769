namespace Toybox.Toys.Playthings;

/// <summary>Model of a treasure chest that can be opened and contains gold and jewels.</summary>
sealed class TreasureChestModel(Colour wood)
{
    const float HalfWidth = .95f;
    const float Depth = 1.2f;

    // Distance between the sides of the chest and its golden bands, in units.
    const float BandInset = .18f;

    /// <summary>Creates a treasure chest with a lid that opens.</summary>
    public Toy Create()
    {
        var model = ToyRig.Create(mesh =>
        {
            DrawPlanks(mesh);
            DrawFittings(mesh);
            if (mesh.Level != DetailLevel.Far) DrawTreasure(mesh);
        });
        model.AddMovingPart(Joint.Lid, new(0, .93f, Depth / 2 - .02f), mesh => mesh.DrawAt(new(0, 0, .02f - Depth / 2), DrawLid));
        return new()
        {
            Name = "Treasure chest",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .8f, (pose, open) => pose.Rotate(Joint.Lid, x: 78 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .85f, 0), ParentJoint: Joint.Body, CustomName: "Inside")],
        };
    }

    void DrawPlanks(MeshBuilder mesh)
    {
        DrawRow(y: 0, Palette.Milk);
        DrawRow(y: .3f, Palette.Night);
        DrawRow(y: 2 * .3f, Palette.Milk);

        void DrawRow(float y, Colour shade) => mesh.DrawAt(new(0, y, 0), mesh =>
            OpenBox.Draw(mesh.SetPaint(wood.Mix(shade, .05f).WithGloss(.4f)), 2 * HalfWidth, height: .31f, Depth, thickness: .14f));
    }

    static void DrawFittings(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.Gold).ForBothSides(HalfWidth - BandInset, x =>
        {
            mesh.AddStandingBox(x, 0, -Depth / 2, size: new(.2f, .92f, .08f), edgeRadius: .03f);
            mesh.AddStandingBox(x, 0, Depth / 2, size: new(.2f, .92f, .08f), edgeRadius: .03f);
        });
        mesh.AddBox(0, .9f, -Depth / 2, size: new(2 * HalfWidth + .06f, .1f, .09f), edgeRadius: .035f);
        mesh.AddStandingBox(0, .45f, -Depth / 2 - .05f, size: new(.36f, .4f, .1f), edgeRadius: .04f);
        DrawKeyhole();

        void DrawKeyhole()
        {
            mesh.SetPaint(Palette.Night).AddSphere(new(0, .68f, -Depth / 2 - .1f), radii: new(.055f, .055f, .02f), detail: 3);
            mesh.AddBox(0, .58f, -Depth / 2 - .1f, size: new(.04f, .14f, .02f), edgeRadius: .008f, steps: 1);
        }
    }

    static void DrawTreasure(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.Gold).AddSphere(new(0, .45f, 0), radii: new(.85f, .4f, .5f), detail: 6);
        DrawScatteredCoins();
        DrawGem(-.5f, -.2f, Palette.Poppy);
        DrawGem(.45f, -.05f, Palette.Leaf);
        DrawGem(0, .2f, Palette.Ocean);

        void DrawScatteredCoins()
        {
            const int CoinCount = 16, CoinsPerRow = 6;
            var random = new Random(5);
            mesh.Paint = Materials.Gold;
            for (int i = 0; i < CoinCount; i++)
            {
                var (row, column) = Math.DivRem(i, CoinsPerRow);
                Vector3 position = new((column - 2.5f) * .28f, .78f + random.NextSingle() * .08f, (row - 1) * .3f);
                using (mesh.PushTransform(position, pitch: random.Next(-35, 35), roll: random.Next(-35, 35)))
                    mesh.AddCylinder(radius: .15f, height: .05f, edgeRadius: .015f, segments: 12);
            }
        }

        void DrawGem(float x, float z, Colour colour)
        {
            using (mesh.PushTransform(new Vector3(x, .84f, z), roll: 12, scale: .38f)) GemModel.Draw(mesh, colour);
        }
    }

    // Draws the lid. The origin is at the height of the hinge, in the middle of the chest.
    void DrawLid(MeshBuilder mesh)
    {
        using (mesh.PushTransform(Vector3.Zero, yaw: 90))
        {
            mesh.SetPaint(wood.WithGloss(.4f)).AddExtruded(CreateArch(Depth / 2, bottom: .02f), 2 * HalfWidth, edgeRadius: .08f);
            mesh.Paint = Materials.Gold;
            mesh.ForBothSides(HalfWidth - BandInset, z =>
                mesh.AddExtruded(new(0, 0, z), CreateArch(Depth / 2 + .035f, bottom: 0), thickness: .2f, edgeRadius: .04f));
        }
        mesh.AddStandingBox(0, -.12f, -Depth / 2 - .06f, size: new(.26f, .3f, .1f), edgeRadius: .04f);

        Outline CreateArch(float radius, float bottom)
        {
            var arc = Angle.DirectionsBetween(0, 180, mesh.GetStepCount(12, min: 6))
                .Select(direction => new Vector2(direction.X * radius, bottom + direction.Y * radius * .75f));
            return mesh.RoundedOutline(radius: .04f, [.. arc]);
        }
    }
}
