namespace Toybox.Toys.Scenery;

/// <summary>3D model of a striped lighthouse on rocks.</summary>
public static class Lighthouses
{
    const int StripeCount = 6;
    const float StripeHeight = 1;
    const float TowerY = 1.6f;

    /// <summary>Height of the gallery (outer walkway) at the foot of the lighthouse's lamp room.</summary>
    const float GalleryY = TowerY + StripeCount * StripeHeight;

    const float RoofY = GalleryY + 1.1f;

    public static void AddLighthouse(this MeshBuilder mesh, Colour stripe)
    {
        DrawRocks(mesh);
        DrawTower(mesh, stripe);
        DrawGallery(mesh);
        DrawLamp(mesh);
        DrawBars(mesh);
        DrawRoof(mesh.SetPaint(stripe));
    }

    static void DrawRocks(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.Mix(Palette.Night, .35f).WithGloss(.3f);
        mesh.AddMetaballs([new(0, .2f, 0, 1.9f), new(-1.7f, 0, -.3f, 1.2f), new(1.6f, 0, -.2f, 1.3f), new(.5f, 0, -1.2f, 1.1f)],
            blendDistance: .3f, detail: 10, floor: -.5f);
    }

    /// <summary>Draws the tower of a lighthouse as a stack of white and coloured rings that taper towards the top.</summary>
    static void DrawTower(MeshBuilder mesh, Colour stripe)
    {
        const float Taper = .09f;
        float radius = 1.35f;
        for (int i = 0; i < StripeCount; i++)
        {
            mesh.Paint = i % 2 == 0 ? Palette.Milk : stripe;
            mesh.AddRevolved(new(0, TowerY + i * StripeHeight, 0), segments: 26, edgeRadius: .1f,
                new(radius, 0), new(radius - .1f, StripeHeight), new(0, StripeHeight));
            radius -= Taper;
        }
    }

    static void DrawGallery(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Night.Mix(Palette.Ocean, .3f);
        mesh.AddRevolved(new(0, GalleryY, 0), segments: 26, edgeRadius: .08f, new(0, -.05f), new(1.2f, -.05f), new(1.2f, .2f), new(0, .2f));
    }

    static void DrawLamp(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.Mix(Palette.Milk, .5f).WithGlow(1);
        mesh.AddRevolved(new(0, GalleryY + .2f, 0), segments: 20, edgeRadius: .05f, new(.55f, 0), new(.55f, .95f), new(0, .95f));
    }

    /// <summary>Draws the railing of a lighthouse's gallery, and the glazing bars around the lamp.</summary>
    static void DrawBars(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        foreach (var direction in Angle.Directions(8))
        {
            DrawBar(direction, bottom: GalleryY + .15f, top: GalleryY + .65f);
            DrawBar(direction * .62f, bottom: GalleryY + .2f, top: RoofY);
        }
        mesh.AddRevolved(new(0, GalleryY + .66f, 0), segments: 26, edgeRadius: .04f,
            new(.95f, -.05f), new(1.05f, -.05f), new(1.05f, .05f), new(.95f, .05f), new(.95f, -.05f));

        void DrawBar(Vector2 position, float bottom, float top) =>
            mesh.AddPole(radius: .05f, bottom, top, segments: 6, x: position.X, z: position.Y);
    }

    static void DrawRoof(MeshBuilder mesh)
    {
        mesh.AddRevolved(new(0, RoofY, 0), segments: 26, edgeRadius: .12f,
            new(0, 0), new(.9f, 0), new(.8f, .2f), new(.12f, .85f), new(0, .9f));
        mesh.AddSphere(new(0, GalleryY + 2, 0), radius: .16f, detail: 5);
    }
}
