namespace Toybox.Toys.Scenery;

/// <summary>3D model of a tent whose open side faces the camera.</summary>
sealed record Tent(Colour ClothColour, Colour TrimColour)
{
    const float HalfWidth = 2.3f;
    const float Height = 3.5f;
    const float Depth = 4;

    public void Draw(MeshBuilder mesh)
    {
        foreach (float side in Drawing.BothSides)
        {
            DrawRoofHalf(mesh, side);
            DrawDoorFlap(mesh, side);
            DrawGuyRope(mesh, side);
        }
        DrawBackAndFloor(mesh);
        DrawFlag(mesh);
    }

    void DrawRoofHalf(MeshBuilder mesh, float side)
    {
        const int StripeCount = 4;
        Vector2 foot = new(side * HalfWidth, 0);
        Vector2 top = new(0, Height);
        Vector2 clothThickness = new(side * .16f, .1f);
        Vector2 ridge = top + clothThickness * .4f + new Vector2(0, .1f);
        var profile = mesh.RoundedOutline(radius: .05f, foot, foot + clothThickness, ridge, top);
        for (int i = 0; i < StripeCount; i++)
        {
            mesh.Paint = (i % 2 == 0 ? ClothColour : TrimColour).WithGloss(.15f);
            mesh.AddExtruded(new(0, 0, (i - 1.5f) * Depth / StripeCount), profile, thickness: Depth / StripeCount + .01f, edgeRadius: .05f);
        }
    }

    void DrawDoorFlap(MeshBuilder mesh, float side)
    {
        Vector3 tie = new(side * 1.5f, 1.3f, -Depth / 2 - .1f);
        mesh.Paint = TrimColour.WithGloss(.15f);
        mesh.AddTube(segments: 9, t => .24f - .14f * MathF.Sin(t * MathF.PI),
            new(side * .25f, Height - .5f, -Depth / 2), tie, new(side * 2, .2f, -Depth / 2));
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(tie with { Z = -Depth / 2 - .12f }, radius: .17f, detail: 4);
    }

    static void DrawGuyRope(MeshBuilder mesh, float side)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddTube(radius: .04f, segments: 5, new(side * 1.3f, 1.6f, 0), new(side * 3, .05f, 0));
        mesh.Paint = Palette.Cocoa;
        mesh.AddTube(radius: .08f, segments: 6, new(side * 2.95f, -.1f, 0), new(side * 3.1f, .32f, 0));
    }

    void DrawBackAndFloor(MeshBuilder mesh)
    {
        var back = mesh.RoundedOutline(radius: .1f, new(-HalfWidth, 0), new(HalfWidth, 0), new(0, Height));
        mesh.Paint = ClothColour.Mix(Palette.Night, .3f).WithGloss(.05f);
        mesh.AddExtruded(new(0, 0, Depth / 2 - .08f), back, thickness: .12f, edgeRadius: .05f);
        mesh.AddStandingBox(new(2 * HalfWidth - .2f, .08f, Depth - .2f), edgeRadius: .03f, steps: 1);
    }

    static void DrawFlag(MeshBuilder mesh)
    {
        const float PoleZ = -Depth / 2 - .15f;
        var flag = mesh.RoundedOutline(radius: .05f, new(0, 0), new(0, .45f), new(.75f, .22f));
        mesh.Paint = Palette.Straw;
        mesh.AddPole(radius: .09f, bottom: Height - .3f, top: Height + .55f, segments: 8, z: PoleZ);
        mesh.Paint = Palette.Poppy;
        mesh.AddExtruded(new(0, Height + .1f, PoleZ), flag, thickness: .08f, edgeRadius: .03f);
    }
}
