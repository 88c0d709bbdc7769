namespace Mobbi.RescueAdventure;

/// <summary>Rear body of the fire engine, behind the cab, with a deck on top. All dimensions are in toy units.</summary>
static class TruckBody
{
    /// <summary>X coordinate of the fire engine's rear end, in toy units.</summary>
    public const float BackX = -6.6f;

    /// <summary>Height of the fire engine's deck above the ground, in toy units.</summary>
    public const float DeckHeight = 3.05f;

    /// <summary>Ground clearance of the fire engine's bodywork, in toy units.</summary>
    public const float BaseHeight = 1.05f;

    public const float Width = 4.2f;

    /// <summary>X coordinate of the fire engine's rear axle, in toy units.</summary>
    public const float BackWheelX = -4.1f;

    public const float WheelRadius = 1.3f;
    public const float WheelArchRadius = WheelRadius + .2f;

    /// <summary>Adds the rear body with its lockers and rails to the mesh of the fire engine.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        DrawShell(mesh);
        for (int i = 0; i < 2; i++) DrawLocker(mesh, -2.3f + 2 * i);
        TruckPerch.Draw(mesh);
        DrawRails(mesh);
        mesh.AddTailLamps(BackX - .02f, 1.8f, sideOffset: 1.5f);
    }

    /// <summary>Adds the red bodywork to the mesh, with the deck on top and a stripe on each side.</summary>
    static void DrawShell(MeshBuilder mesh)
    {
        const float StripeBottom = 2.55f;
        const float StripeTop = 2.78f;
        const float StripeBack = BackX + .2f;
        var body = mesh.CreateBodyOutline(.3f, BaseHeight, WheelArchRadius, [BackWheelX], new(BackX, DeckHeight),
            new(TruckCab.BackX + .1f, DeckHeight));
        mesh.SetPaint(TruckColours.Red.WithGloss(.7f)).AddExtruded(body, Width, edgeRadius: .25f);

        Vector3 deckSize = new(TruckCab.BackX - BackX - .2f, .14f, Width - .2f);
        mesh.SetPaint(TruckColours.Steel).AddStandingBox((BackX + TruckCab.BackX) / 2, DeckHeight - .06f, 0, deckSize, edgeRadius: .05f);

        var stripe = mesh.RoundedOutline(.1f, new(StripeBack, StripeBottom), new(TruckCab.BackX, StripeBottom),
            new(TruckCab.BackX, StripeTop), new(StripeBack, StripeTop));
        mesh.SetPaint(Palette.Milk).AddSidePanels(Width + .08f, thickness: .12f, edgeRadius: .05f, stripe);
    }

    /// <summary>Adds equipment lockers with roller shutters to the mesh, one on each side of the fire engine.</summary>
    static void DrawLocker(MeshBuilder mesh, float back)
    {
        const float Bottom = 1.3f;
        const float Top = 2.35f;
        float front = back + 1.75f;
        var shutter = mesh.RoundedOutline(.1f, new(back, Bottom), new(front, Bottom), new(front, Top), new(back, Top));
        mesh.SetPaint(TruckColours.Steel).AddSidePanels(Width + .1f, thickness: .12f, edgeRadius: .05f, shutter);
        mesh.SetPaint(TruckColours.Steel.Mix(TruckColours.Navy, .25f));
        for (int groove = 0; groove < 3; groove++)
        {
            float y = 1.58f + groove * .26f;
            mesh.ForBothSides(Width / 2 + .08f, z => mesh.AddBox(back + .88f, y, z, new(1.5f, .05f, .04f), edgeRadius: .02f, steps: 1));
        }
    }

    /// <summary>Adds the deck rails to the mesh. They are low, so that they do not hide the firemen.</summary>
    static void DrawRails(MeshBuilder mesh) => mesh.SetPaint(Palette.Milk.WithGloss(.5f)).ForBothSides(Width / 2 - .12f, z =>
    {
        const float RailHeight = DeckHeight + .75f;
        mesh.AddTube(radius: .09f, segments: 8, new(BackX + .2f, RailHeight, z), new(TruckCab.BackX - .1f, RailHeight, z));
        foreach (float x in stackalloc[] { BackX + .2f, -4.4f, -2.3f, -.2f, TruckCab.BackX - .2f })
            mesh.AddTube(radius: .08f, segments: 7, new(x, DeckHeight, z), new(x, RailHeight, z));
    });
}
