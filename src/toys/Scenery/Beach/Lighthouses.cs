namespace Toybox.Toys.Scenery;

/// <summary>Model of a striped lighthouse on rocks.</summary>
public static class Lighthouses
{
    public static void AddLighthouse(this MeshBuilder mesh, Colour stripe)
    {
        DrawRocks(mesh);
        float radius = 1.35f, height = 1.6f;
        for (int i = 0; i < 6; i++)
        {
            mesh.Paint = i % 2 == 0 ? Palette.Milk : stripe;
            mesh.AddRevolved(new(0, height, 0), segments: 26, edgeRadius: .1f, new(radius, 0), new(radius - .1f, 1), new(0, 1));
            height += 1;
            radius -= .09f;
        }
        DrawLampRoom(mesh, height, stripe);
    }

    static void DrawRocks(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.Mix(Palette.Night, .35f).WithGloss(.3f);
        mesh.AddMetaballs([new(0, .2f, 0, 1.9f), new(-1.7f, 0, -.3f, 1.2f), new(1.6f, 0, -.2f, 1.3f), new(.5f, 0, -1.2f, 1.1f)],
            blendDistance: .3f, detail: 10, floor: -.5f);
    }

    static void DrawLampRoom(MeshBuilder mesh, float height, Colour stripe)
    {
        DrawGalleryAndLamp(mesh, height);
        DrawRailingAndWindowBars(mesh, height);
        DrawRoof(mesh, height, stripe);
    }

    static void DrawGalleryAndLamp(MeshBuilder mesh, float height)
    {
        mesh.Paint = Palette.Night.Mix(Palette.Ocean, .3f);
        mesh.AddRevolved(new(0, height, 0), segments: 26, edgeRadius: .08f, new(0, -.05f), new(1.2f, -.05f), new(1.2f, .2f), new(0, .2f));
        mesh.Paint = Palette.Honey.Mix(Palette.Milk, .5f).WithGlow(1);
        mesh.AddRevolved(new(0, height + .2f, 0), segments: 20, edgeRadius: .05f, new(.55f, 0), new(.55f, .95f), new(0, .95f));
    }

    static void DrawRailingAndWindowBars(MeshBuilder mesh, float height)
    {
        mesh.Paint = Palette.Milk;
        foreach (var direction in Angle.Directions(8))
        {
            DrawBar(direction, bottom: height + .15f, top: height + .65f);
            DrawBar(direction * .62f, bottom: height + .2f, top: height + 1.1f);
        }
        mesh.AddRevolved(new(0, height + .66f, 0), segments: 26, edgeRadius: .04f,
            new(.95f, -.05f), new(1.05f, -.05f), new(1.05f, .05f), new(.95f, .05f), new(.95f, -.05f));

        void DrawBar(Vector2 position, float bottom, float top) =>
            mesh.AddPole(radius: .05f, bottom, top, segments: 6, x: position.X, z: position.Y);
    }

    static void DrawRoof(MeshBuilder mesh, float height, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(new(0, height + 1.1f, 0), segments: 26, edgeRadius: .12f,
            new(0, 0), new(.9f, 0), new(.8f, .2f), new(.12f, .85f), new(0, .9f));
        mesh.AddSphere(new(0, height + 2, 0), radius: .16f, detail: 5);
    }
}
