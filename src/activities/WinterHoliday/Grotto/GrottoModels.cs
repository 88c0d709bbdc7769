namespace Mobbi.WinterHoliday;

/// <summary>3D models of Santa's cabin and its surroundings, in toy units.</summary>
static class GrottoModels
{
    /// <summary>Half the width of the cabin, in toy units.</summary>
    const float HalfWidth = 7.6f;

    /// <summary>Height of the eaves of the cabin's roof, in toy units.</summary>
    const float EavesHeight = 6.2f;

    /// <summary>Height of the ridge of the cabin's roof, in toy units.</summary>
    const float RidgeHeight = 10.4f;

    /// <summary>Horizontal distance from the centre of the cabin to each window, in toy units.</summary>
    public const float WindowX = 4.9f;

    /// <summary>Height of the cabin's window sills, in toy units.</summary>
    public const float WindowSill = 2.3f;

    /// <summary>Radius of the cabin's logs, in toy units.</summary>
    const float LogRadius = .4f;

    const float DoorHalfWidth = 1.9f;
    const float DoorHeight = 5;

    static readonly Colour wood = new(0xB06A3C);
    static readonly Colour darkWood = new(0x7E4728);
    static readonly Colour snow = new(0xF2F6FF);
    static readonly Colour warm = new(0xFFB84C);

    public static readonly Model Cabin = Model.Create(static mesh =>
    {
        DrawLogWall(mesh);
        DrawLitDoorway(mesh);
        DrawDoorFrame(mesh);
        DrawRoofHalf(mesh, side: -1);
        DrawRoofHalf(mesh, side: 1);
        DrawChimney(mesh);
    });

    /// <summary>Draws the cabin's front wall: logs up to the top of the gable, with a gap for the doorway.</summary>
    static void DrawLogWall(MeshBuilder mesh)
    {
        const float MinHalfLength = .5f;
        for (int i = 0; GetHalfLengthAt(GetLogY(i)) >= MinHalfLength; i++)
        {
            float y = GetLogY(i);
            float halfLength = GetHalfLengthAt(y);
            mesh.SetPaint((i % 2 == 0 ? wood : wood.Mix(darkWood, .22f)).WithGloss(.12f));
            if (y < DoorHeight)
                mesh.ForBothSides(1,
                    side => mesh.AddTube(LogRadius, segments: 10, new(side * DoorHalfWidth, y, 0), new(side * halfLength, y, 0)));
            else mesh.AddTube(LogRadius, segments: 10, new(-halfLength, y, 0), new(halfLength, y, 0));
            if (y < EavesHeight) DrawLogEnds(mesh, halfLength, y);
        }

        static float GetLogY(int i) => LogRadius + i * 1.84f * LogRadius;

        static float GetHalfLengthAt(float y) =>
            y < EavesHeight ? HalfWidth : HalfWidth * (RidgeHeight - y) / (RidgeHeight - EavesHeight) - .2f;
    }

    static void DrawLogEnds(MeshBuilder mesh, float halfLength, float y)
    {
        Vector3 size = new(.16f, LogRadius * .86f, LogRadius * .86f);
        mesh.SetPaint(new Colour(0xE8B078).WithGloss(.1f));
        mesh.ForBothSides(halfLength, x => mesh.AddSphere(new(x, y, 0), size, detail: 4));
    }

    /// <summary>Draws bright panels behind the cabin's doorway, which look like a lit room.</summary>
    static void DrawLitDoorway(MeshBuilder mesh)
    {
        mesh.SetPaint(warm.WithGlow(.95f)).AddBox(0, DoorHeight / 2, 1.6f, new(2 * DoorHalfWidth + .4f, DoorHeight, .2f), edgeRadius: .02f);
        mesh.SetPaint(warm.Mix(Palette.Carrot, .4f).WithGlow(.6f));
        mesh.ForBothSides(DoorHalfWidth + .1f, x => mesh.AddBox(x, DoorHeight / 2, .8f, new(.2f, DoorHeight, 1.7f), edgeRadius: .02f));
        mesh.SetPaint(warm.Mix(Palette.Carrot, .6f).WithGlow(.5f))
            .AddBox(0, .06f, .8f, new(2 * DoorHalfWidth, .1f, 1.8f), edgeRadius: .02f);
    }

    static void DrawDoorFrame(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.3f));
        mesh.ForBothSides(DoorHalfWidth + .05f, x => mesh.AddStandingBox(x, 0, -.3f, new(.5f, DoorHeight, .5f), edgeRadius: .1f));
        mesh.AddStandingBox(0, DoorHeight - .1f, -.3f, new(2 * DoorHalfWidth + .9f, .5f, .55f), edgeRadius: .1f);
    }

    /// <summary>Draws one half of the cabin's roof, with a thick layer of snow bulging over the edge.</summary>
    /// <param name="side">-1 for the left half, 1 for the right half.</param>
    static void DrawRoofHalf(MeshBuilder mesh, int side)
    {
        Vector3 eaves = new(side * (HalfWidth + 1.1f), EavesHeight - .75f, 0);
        Vector3 ridge = new(0, RidgeHeight + .2f, 0);
        float slope = float.RadiansToDegrees(MathF.Atan2(ridge.Y - eaves.Y, MathF.Abs(eaves.X)));
        float length = Vector3.Distance(eaves, ridge);
        using var _ = mesh.PushTransform((eaves + ridge) / 2 + new Vector3(0, 0, 1.1f), roll: -side * slope);
        mesh.SetPaint(darkWood.WithGloss(.1f)).AddBox(new(length + .2f, .34f, 4.2f), edgeRadius: .1f);
        mesh.SetPaint(snow).AddBox(0, .42f, 0, new(length + .5f, .6f, 4.6f), edgeRadius: .28f, steps: 3);
        DrawSnowBulges(mesh, length);
    }

    static void DrawSnowBulges(MeshBuilder mesh, float roofLength)
    {
        for (int i = 0; i < 6; i++)
        {
            Vector3 bulgeSize = new(.95f, .34f + .14f * (i % 3), .3f);
            mesh.AddSphere(new((i - 2.5f) * roofLength / 6, .2f, -2.2f), bulgeSize, detail: 4);
        }
    }

    static void DrawChimney(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0x9A8CA8).WithGloss(.1f)).AddStandingBox(4.4f, 7.6f, 1.2f, new(1.3f, 3.2f, 1.3f), edgeRadius: .12f);
        mesh.SetPaint(snow).AddStandingBox(4.4f, 10.7f, 1.2f, new(1.6f, .4f, 1.6f), edgeRadius: .18f);
    }

    public static readonly Model Window = Model.Create(static mesh =>
    {
        DrawWindowFrame(mesh);
        DrawShutters(mesh);
        mesh.SetPaint(snow).AddStandingBox(0, -.2f, -.15f, new(3.2f, .32f, .7f), edgeRadius: .15f);
    });

    static void DrawWindowFrame(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.2f));
        mesh.ForBothSides(1.32f, x => mesh.AddStandingBox(x, 0, 0, new(.3f, 2.6f, .34f), edgeRadius: .07f));
        mesh.AddStandingBox(0, 2.35f, 0, new(2.9f, .3f, .36f), edgeRadius: .07f);
        mesh.AddStandingBox(0, 1.1f, 0, new(2.4f, .2f, .26f), edgeRadius: .05f);
        mesh.AddStandingBox(0, 0, 0, new(.2f, 2.5f, .26f), edgeRadius: .05f);
    }

    static void DrawShutters(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.3f));
        mesh.ForBothSides(1.95f, x => mesh.AddStandingBox(x, 0, 0, new(.85f, 2.7f, .2f), edgeRadius: .08f));
    }

    /// <summary>3D model of a window pane of the cabin, which glows in its renderer's tint colour.</summary>
    public static readonly Model Pane = Model.Create(static mesh =>
        mesh.SetPaint(Paint.Tinted.WithGlow(.9f, coloured: true)).AddBox(0, 1.2f, .1f, new(2.5f, 2.4f, .1f), edgeRadius: .02f));

    public static readonly Model Wreath = Model.Create(static mesh =>
    {
        foreach (var (i, direction) in Angle.Directions(mesh.GetStepCount(16, min: 10)).Index())
        {
            mesh.SetPaint((i % 2 == 0 ? Palette.Pine : Palette.Leaf).WithGloss(.1f));
            mesh.AddSphere(new(direction.X * .72f, direction.Y * .72f, 0), new Vector3(.3f, .3f, .2f), detail: 3);
            if (i % 3 != 0) continue;
            mesh.SetPaint(Palette.Poppy.WithGloss(.7f));
            mesh.AddSphere(new(direction.X * .74f, direction.Y * .74f, -.2f), radius: .12f, detail: 3);
        }
        DrawBow(mesh);
    });

    static void DrawBow(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.3f));
        mesh.ForBothSides(.26f, x => mesh.AddSphere(new(x, -.74f, -.24f), new Vector3(.26f, .17f, .1f), detail: 3));
        mesh.AddSphere(new(0, -.74f, -.3f), radius: .12f, detail: 3);
    }

    /// <summary>3D model of a tree stump in the grotto, for a character to stand on.</summary>
    public static readonly Model Stump = Model.Create(static mesh =>
    {
        mesh.SetPaint(darkWood.WithGloss(.1f));
        mesh.AddRevolved(segments: 24, edgeRadius: .08f, new(0, 0), new(1.05f, 0), new(.92f, .5f), new(.96f, .92f), new(0, .92f));
        mesh.SetPaint(new Colour(0xF0C088).WithGloss(.1f));
        mesh.AddRevolved(new(0, .9f, 0), segments: 24, edgeRadius: .03f, new(0, 0), new(.86f, 0), new(.86f, .06f), new(0, .06f));
    });
}
