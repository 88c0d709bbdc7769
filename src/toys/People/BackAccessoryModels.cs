namespace Toybox.Toys.People;

/// <summary>3D models for <see cref="BackAccessory"/>, positioned relative to a figure's hips.</summary>
static class BackAccessoryModels
{
    /// <summary>Z position of bags and jetpacks behind a figure's back, in peg spacings.</summary>
    const float BagZ = -.62f;

    public static void DrawRucksack(MeshBuilder mesh)
    {
        DrawBagWithPocket(mesh.SetPaint(Paint.Tinted.WithGloss(.35f)));
        DrawBedroll(mesh.SetPaint(Palette.Cocoa.WithGloss(.3f)));
        DrawStraps(mesh);

        static void DrawBagWithPocket(MeshBuilder mesh)
        {
            mesh.AddBox(0, .62f, BagZ, size: new(.78f, .84f, .40f), edgeRadius: .16f, steps: 3);
            mesh.AddBox(0, .44f, -.84f, size: new(.50f, .36f, .18f), edgeRadius: .08f);
        }

        static void DrawBedroll(MeshBuilder mesh) =>
            mesh.AddCrossbar(radius: .10f, left: -.36f, right: .36f, segments: 8, y: 1.10f, z: -.60f);
    }

    public static void DrawTank(MeshBuilder mesh)
    {
        const float TankZ = -.66f;
        Vector2[] bottle = [new(0, 0), new(.24f, 0), new(.24f, .92f), new(.07f, 1.02f), new(.07f, 1.12f), new(0, 1.12f)];
        Vector2[] belt = [new(.2f, -.06f), new(.26f, -.06f), new(.26f, .06f), new(.2f, .06f)];
        mesh.SetPaint(Paint.Tinted.WithGloss(.8f)).AddRevolved(new(0, .10f, TankZ), segments: 16, edgeRadius: .12f, bottle);
        mesh.SetPaint(Palette.Night.WithGloss(.4f)).AddRevolved(new(0, .62f, TankZ), segments: 16, edgeRadius: .02f, belt);
        DrawStraps(mesh);
    }

    public static void DrawJetpack(MeshBuilder mesh)
    {
        Vector2[] nozzle = [new(0, 0), new(.15f, 0), new(.09f, .18f), new(0, .18f)];
        mesh.SetPaint(Paint.Tinted.WithGloss(.5f)).AddBox(0, .66f, BagZ, size: new(.86f, .90f, .38f), edgeRadius: .12f, steps: 3);
        mesh.SetPaint(new Colour(0xAEB8C4).WithGloss(.7f))
            .ForBothSides(.24f, x => mesh.AddRevolved(new(x, .06f, -.64f), segments: 12, edgeRadius: .03f, nozzle));
        DrawWarningLight(mesh.SetPaint(Palette.Poppy.WithGloss(.6f)));

        static void DrawWarningLight(MeshBuilder mesh) => mesh.AddBox(0, .84f, -.83f, size: new(.30f, .12f, .06f), edgeRadius: .03f);
    }

    public static void DrawCape(MeshBuilder mesh)
    {
        DrawCloth(mesh.SetPaint(Paint.Tinted.WithGloss(.3f)));
        DrawCollar(mesh);
        DrawClasp(mesh.SetPaint(Palette.Honey.WithGloss(.8f)));

        // Draws the cloth of the cape, which is flat, wider at the hem and tilted away from the back.
        static void DrawCloth(MeshBuilder mesh)
        {
            Vector2[] hem = [new(-.74f, -.22f), new(-.36f, -.30f), new(0, -.26f), new(.36f, -.30f), new(.74f, -.22f)];
            var cloth = mesh.RoundedOutline(radius: .12f, [new(-.46f, 1.14f), .. hem, new(.46f, 1.14f)]);
            using (mesh.PushTransform(new Vector3(0, 0, -.46f), pitch: 9)) mesh.AddExtruded(cloth, thickness: .12f, edgeRadius: .05f);
        }

        static void DrawCollar(MeshBuilder mesh) => mesh.AddTube(radius: .09f, segments: 7,
            new(-.46f, 1.10f, -.34f), new(-.40f, 1.10f, .30f), new(0, 1.04f, .46f), new(.40f, 1.10f, .30f), new(.46f, 1.10f, -.34f));

        static void DrawClasp(MeshBuilder mesh) => mesh.AddSphere(new(0, 1.03f, .54f), radius: .08f, detail: 3);
    }

    public static void DrawWings(MeshBuilder mesh)
    {
        foreach (float side in Drawing.BothSides) DrawWing(mesh, side);
    }

    static void DrawWing(MeshBuilder mesh, float side)
    {
        const float UpperRoll = 34, LowerRoll = -26;
        mesh.Paint = Paint.Tinted.WithGloss(.6f);
        DrawOval(new(.66f, 1.10f, -.62f), UpperRoll, size: new(.68f, .40f, .05f), detail: 6);
        DrawOval(new(.56f, .50f, -.58f), LowerRoll, size: new(.48f, .28f, .05f), detail: 5);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        DrawOval(new(.72f, 1.14f, -.63f), UpperRoll, size: new(.32f, .17f, .062f), detail: 4);

        void DrawOval(Vector3 position, float roll, Vector3 size, int detail)
        {
            using (mesh.PushTransform(position with { X = side * position.X }, yaw: side * -18, roll: side * roll))
                mesh.AddSphere(default, size, detail);
        }
    }

    public static void DrawSatchel(MeshBuilder mesh)
    {
        const float SatchelZ = .10f;
        Vector3[] strap =
        [
            new(.66f, .30f, .16f), new(.34f, .72f, .50f), new(-.16f, 1.08f, .44f), new(-.34f, 1.16f, 0),
            new(-.10f, .98f, -.46f), new(.36f, .60f, -.48f), new(.66f, .30f, -.10f),
        ];
        mesh.SetPaint(Paint.Tinted.WithGloss(.4f)).AddBox(.70f, .12f, SatchelZ, size: new(.24f, .48f, .62f), edgeRadius: .08f);
        mesh.AddTube(radius: .045f, segments: 6, strap);
        DrawBuckle(mesh.SetPaint(Palette.Honey.WithGloss(.8f)));

        static void DrawBuckle(MeshBuilder mesh) => mesh.AddBox(.83f, .06f, SatchelZ, size: new(.04f, .10f, .14f), edgeRadius: .02f);
    }

    /// <summary>Adds the straps over both shoulders and under the arms to the mesh.</summary>
    static void DrawStraps(MeshBuilder mesh)
    {
        foreach (float side in Drawing.BothSides)
        {
            Vector3[] strap =
            [
                new(side * .30f, 1.04f, -.44f), new(side * .33f, 1.13f, 0), new(side * .33f, .84f, .42f),
                new(side * .36f, .46f, .42f), new(side * .52f, .34f, .10f),
            ];
            mesh.AddTube(radius: .045f, segments: 6, strap);
        }
    }
}
