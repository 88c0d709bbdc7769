namespace Mobbi.HomeSweetHome;

/// <summary>3D models of the alarm clock, in toy units.</summary>
static class ClockModels
{
    /// <summary>Height of the centre of the clock face, in toy units.</summary>
    public const float DialY = 1.75f;

    /// <summary>3D model of an alarm clock without hands.</summary>
    public static readonly Model Clock = Model.Create(static mesh =>
    {
        DrawBells(mesh);
        DrawFeet(mesh);
        using var _ = mesh.PushTransform(0, DialY, 0);
        DrawDial(mesh);
    });

    /// <summary>Creates the 3D model of a clock hand, with its origin at the pivot.</summary>
    public static Model CreateHand(float length, float thickness, Colour colour) => Model.Create(mesh =>
    {
        mesh.SetPaint(colour);
        mesh.AddBox(0, length / 2 - .1f, 0, new(thickness, length, .06f), edgeRadius: .04f);
        mesh.AddSphere(default, thickness * .9f, detail: 4);
    });

    static void DrawBells(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.6f));
        mesh.ForBothSides(.9f, x => mesh.AddSphere(new(x, 3.35f, .1f), new Vector3(.58f, .46f, .5f), detail: 7));
        // Hammer between the bells.
        mesh.SetPaint(Palette.Cocoa);
        mesh.AddTube(radius: .09f, segments: 8, new(0, 3.1f, .1f), new(0, 3.85f, .1f));
        mesh.AddSphere(new(0, 3.9f, .1f), radius: .2f, detail: 5);
    }

    static void DrawFeet(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa);
        mesh.ForBothSides(.85f, x => mesh.AddTube(radius: .16f, segments: 8, new(x * .9f, .5f, .1f), new(x * 1.25f, .12f, .1f)));
    }

    static void DrawDial(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.55f));
        mesh.AddUprightDisc(radius: 1.6f, thickness: 1, edgeRadius: .28f, segments: 40);
        mesh.SetPaint(Palette.Milk.WithGloss(.3f));
        using (mesh.PushTransform(0, 0, -.95f)) mesh.AddUprightDisc(radius: 1.3f, thickness: .1f, edgeRadius: .04f, segments: 36);
        mesh.SetPaint(Palette.Night);
        foreach (var (hour, direction) in Angle.Directions(12).Index())
        {
            bool isQuarter = hour % 3 == 0;
            mesh.AddSphere(new(direction.X * 1.06f, direction.Y * 1.06f, -1.06f), isQuarter ? .12f : .065f, detail: 3);
        }
    }
}
