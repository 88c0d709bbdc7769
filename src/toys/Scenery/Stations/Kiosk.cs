namespace Toybox.Toys.Scenery;

/// <summary>3D model of a kiosk with a counter and a striped awning.</summary>
/// <param name="DrawSign">Draws the sign on the roof. See <see cref="ShopSigns"/>.</param>
sealed record Kiosk(Colour WoodColour, Colour StripeColour, Action<MeshBuilder> DrawSign)
{
    const float Width = 3.5f, Depth = 2.1f;
    const float CounterHeight = 1.15f, PostHeight = 3.7f;
    const float FrontZ = -Depth / 2;

    public void Draw(MeshBuilder mesh)
    {
        DrawWalls(mesh);
        DrawCounter(mesh);
        DrawRoof(mesh);
        DrawAwning(mesh);
        mesh.DrawAt(new(0, 3.92f, 0), DrawSign);
    }

    void DrawWalls(MeshBuilder mesh)
    {
        mesh.Paint = WoodColour;
        mesh.AddStandingBox(0, 0, FrontZ, size: new(Width, CounterHeight, .35f), edgeRadius: .1f);
        mesh.AddStandingBox(0, 0, -FrontZ, size: new(Width, PostHeight, .3f), edgeRadius: .1f);
        foreach (float side in Drawing.BothSides)
        {
            mesh.AddStandingBox(side * (Width / 2 - .12f), 0, 0, size: new(.25f, CounterHeight, Depth), edgeRadius: .08f);
            mesh.AddStandingBox(side * (Width / 2 - .14f), 0, FrontZ + .05f, size: new(.24f, PostHeight, .24f), edgeRadius: .07f);
        }
    }

    static void DrawCounter(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddStandingBox(0, CounterHeight, FrontZ - .1f, size: new(Width + .3f, .16f, .75f), edgeRadius: .07f);
    }

    static void DrawRoof(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddStandingBox(0, 3.62f, .05f, size: new(Width + .25f, .3f, Depth + .35f), edgeRadius: .12f);
    }

    void DrawAwning(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 3.72f, FrontZ - .1f);
        mesh.AddAwning(Width + .3f, depth: 1.25f, stripeCount: 7, StripeColour);
    }
}
