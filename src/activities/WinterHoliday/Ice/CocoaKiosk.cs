namespace Mobbi.WinterHoliday;

/// <summary>Hot cocoa kiosk, with an open shutter and cups on its counter.</summary>
static class CocoaKiosk
{
    static readonly Colour snow = new(0xFFF2F4);

    static readonly Model model = Model.Create(static mesh =>
    {
        DrawWalls(mesh);
        DrawAwning(mesh);
        mesh.SetPaint(snow.WithGloss(.2f)).AddStandingBox(0, 3.95f, 0, new(5.2f, .55f, 3.4f), edgeRadius: .26f, steps: 3);
        DrawCup(mesh, x: -.9f, Palette.Honey);
        DrawCup(mesh, x: 0, Palette.Sky);
        DrawCup(mesh, x: .9f, Palette.Honey);
    });

    public static void AddCocoaKiosk(this Scene scene, Vector3 position)
    {
        var kiosk = scene.Add("Cocoa", position);
        kiosk.Transform.Sizing = Sizing.Toy;
        kiosk.AddRenderer(model);
        kiosk.AddTouchArea(new Vector3(5, 4.4f, 3), new(0, 2.2f, 0));
        kiosk.AddTapResponse(sound: "vo_character_mum_hello");
    }

    static void DrawWalls(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xC87848).WithGloss(.15f)).AddStandingBox(0, 0, 0, new(4.4f, 1.9f, 2.6f), edgeRadius: .1f);
        mesh.ForBothSides(2, x => mesh.AddStandingBox(x, 1.8f, 0, new(.4f, 2.2f, 2.6f), edgeRadius: .08f));
        mesh.SetPaint(new Colour(0xFFC868).WithGlow(.9f)).AddBox(0, 2.8f, .5f, new(3.8f, 2, .2f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Milk.WithGloss(.3f)).AddStandingBox(0, 1.8f, -1.4f, new(4.7f, .22f, .8f), edgeRadius: .08f);
    }

    static void DrawAwning(MeshBuilder mesh)
    {
        const float StripeWidth = .7f;
        for (int i = 0; i < 7; i++)
        {
            mesh.SetPaint(i % 2 == 0 ? Palette.Poppy : Palette.Milk);
            mesh.AddBox((i - 3) * StripeWidth, 3.75f, -1.75f, new(StripeWidth, .14f, 1.3f), edgeRadius: .05f);
        }
    }

    /// <summary>Draws a cup of cocoa with cream on the counter.</summary>
    static void DrawCup(MeshBuilder mesh, float x, Colour colour)
    {
        mesh.SetPaint(colour)
            .AddRevolved(new(x, 2, -1.4f), segments: 16, edgeRadius: .05f, new(0, 0), new(.26f, 0), new(.28f, .5f), new(0, .5f));
        mesh.SetPaint(Palette.Milk).AddSphere(new(x, 2.5f, -1.4f), new Vector3(.24f, .14f, .24f), detail: 4);
    }
}
