namespace Toybox.Toys.Tools;

/// <summary>Model of a fire extinguisher.</summary>
static class FireExtinguisherModel
{
    const float Radius = .32f;
    const float Height = 1.15f;

    // Ends of the thin part of the hose, which runs from the valve to a wider nozzle.
    static readonly Vector3 hoseStart = new(-.05f, 1.24f, 0);
    static readonly Vector3 nozzleStart = new(-.36f, .5f, -.08f);

    /// <summary>Adds a fire extinguisher to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 26, edgeRadius: .13f, new(0, 0), new(Radius, 0), new(Radius, .95f), new(.1f, Height), new(0, Height));
        DrawValve();
        DrawHose();
        DrawLabel();
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(.06f, 1.2f, -.12f), radius: .05f, detail: 3);

        void DrawValve()
        {
            mesh.Paint = Palette.Night;
            mesh.AddCylinder(new(0, 1.1f, 0), radius: .1f, height: .12f, edgeRadius: .02f, segments: 14);
            mesh.AddTube(radius: .045f, segments: 7, hoseStart, new(.3f, 1.2f, 0));
            mesh.AddTube(radius: .045f, segments: 7, new(-.05f, 1.27f, 0), new(.3f, 1.38f, 0));
        }

        void DrawHose()
        {
            mesh.Paint = Palette.Night;
            mesh.AddTube(radius: .05f, segments: 8,
                hoseStart, new(-.4f, 1.15f, -.02f), new(-.46f, .75f, -.05f), new(-.36f, .45f, -.08f));
            mesh.AddTube(segments: 9, t => .055f + .05f * t, nozzleStart, new(-.33f, .22f, -.1f));
        }

        void DrawLabel()
        {
            mesh.Paint = Palette.Milk;
            mesh.AddBox(.03f, .55f, -.3f, size: new(.34f, .36f, .08f), edgeRadius: .03f);
            mesh.Paint = Palette.Carrot;
            mesh.AddExtruded(new(.03f, .52f, -.35f), Symbols.CreateDrop(mesh, radius: .08f), thickness: .03f, edgeRadius: .01f);
        }
    }
}
