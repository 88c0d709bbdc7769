namespace Toybox.Toys.People;

/// <summary>Accessory that is worn on the back, such as a rucksack, a cape or wings.</summary>
public sealed record BackAccessory(Model Model)
{
    public static BackAccessory Rucksack => field ??= new(Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.35f);
        mesh.AddBox(0, .62f, -.62f, size: new(.78f, .84f, .40f), edgeRadius: .16f, steps: 3);
        mesh.AddBox(0, .44f, -.84f, size: new(.50f, .36f, .18f), edgeRadius: .08f);
        mesh.Paint = Palette.Cocoa.WithGloss(.3f);
        mesh.AddCrossbar(radius: .10f, left: -.36f, right: .36f, segments: 8, y: 1.10f, z: -.60f);
        DrawStraps(mesh);
    }));

    /// <summary>Diver's air tank.</summary>
    public static BackAccessory Tank => field ??= new(Model.Create(mesh =>
    {
        const float TankZ = -.66f;
        mesh.Paint = Paint.Tinted.WithGloss(.8f);
        Vector2[] bottle = [new(0, 0), new(.24f, 0), new(.24f, .92f), new(.07f, 1.02f), new(.07f, 1.12f), new(0, 1.12f)];
        mesh.AddRevolved(new(0, .10f, TankZ), segments: 16, edgeRadius: .12f, bottle);
        mesh.Paint = Palette.Night.WithGloss(.4f);
        Vector2[] strap = [new(.2f, -.06f), new(.26f, -.06f), new(.26f, .06f), new(.2f, .06f)];
        mesh.AddRevolved(new(0, .62f, TankZ), segments: 16, edgeRadius: .02f, strap);
        DrawStraps(mesh);
    }));

    /// <summary>Astronaut's jetpack with two nozzles.</summary>
    public static BackAccessory Jets => field ??= new(Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.5f);
        mesh.AddBox(0, .66f, -.62f, size: new(.86f, .90f, .38f), edgeRadius: .12f, steps: 3);
        mesh.Paint = new Colour(0xAEB8C4).WithGloss(.7f);
        Vector2[] nozzle = [new(0, 0), new(.15f, 0), new(.09f, .18f), new(0, .18f)];
        mesh.ForBothSides(.24f, x => mesh.AddRevolved(new(x, .06f, -.64f), segments: 12, edgeRadius: .03f, nozzle));
        mesh.Paint = Palette.Poppy.WithGloss(.6f);
        mesh.AddBox(0, .84f, -.83f, size: new(.30f, .12f, .06f), edgeRadius: .03f);
    }));

    public static BackAccessory Cape => field ??= new(Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.3f);
        // Draw the cape as a flat cloth that is wider at the hem and tilted away from the back.
        var cloth = mesh.RoundedOutline(radius: .12f,
            new(-.46f, 1.14f), new(-.74f, -.22f), new(-.36f, -.30f), new(0, -.26f), new(.36f, -.30f), new(.74f, -.22f), new(.46f, 1.14f));
        using (mesh.PushTransform(new Vector3(0, 0, -.46f), pitch: 9))
            mesh.AddExtruded(cloth, thickness: .12f, edgeRadius: .05f);
        Vector3[] collar =
            [new(-.46f, 1.10f, -.34f), new(-.40f, 1.10f, .30f), new(0, 1.04f, .46f), new(.40f, 1.10f, .30f), new(.46f, 1.10f, -.34f)];
        mesh.AddTube(radius: .09f, segments: 7, collar);
        mesh.Paint = Palette.Honey.WithGloss(.8f);
        mesh.AddSphere(new(0, 1.03f, .54f), radius: .08f, detail: 3);
    }));

    /// <summary>Fairy's wings.</summary>
    public static BackAccessory Wings => field ??= new(Model.Create(mesh =>
    {
        const float UpperWingRoll = 34;
        foreach (float side in Drawing.BothSides)
        {
            mesh.Paint = Paint.Tinted.WithGloss(.6f);
            DrawOval(new(side * .66f, 1.10f, -.62f), roll: side * UpperWingRoll, size: new(.68f, .40f, .05f), detail: 6);
            DrawOval(new(side * .56f, .50f, -.58f), roll: side * -26, size: new(.48f, .28f, .05f), detail: 5);
            if (mesh.Level == DetailLevel.Far) continue;
            mesh.Paint = Palette.Milk.WithGloss(.6f);
            DrawOval(new(side * .72f, 1.14f, -.63f), roll: side * UpperWingRoll, size: new(.32f, .17f, .062f), detail: 4);

            void DrawOval(Vector3 position, float roll, Vector3 size, int detail)
            {
                using (mesh.PushTransform(position, yaw: side * -18, roll: roll)) mesh.AddSphere(default, size, detail);
            }
        }
    }));

    /// <summary>Shoulder bag, with its strap across the chest.</summary>
    public static BackAccessory Satchel => field ??= new(Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.4f);
        const float BagZ = .10f;
        mesh.AddBox(.70f, .12f, BagZ, size: new(.24f, .48f, .62f), edgeRadius: .08f);
        Vector3[] strap =
        [
            new(.66f, .30f, .16f), new(.34f, .72f, .50f), new(-.16f, 1.08f, .44f), new(-.34f, 1.16f, 0),
            new(-.10f, .98f, -.46f), new(.36f, .60f, -.48f), new(.66f, .30f, -.10f),
        ];
        mesh.AddTube(radius: .045f, segments: 6, strap);
        mesh.Paint = Palette.Honey.WithGloss(.8f);
        mesh.AddBox(.83f, .06f, BagZ, size: new(.04f, .10f, .14f), edgeRadius: .02f);
    }));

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
