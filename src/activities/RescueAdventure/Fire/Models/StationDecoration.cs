namespace Mobbi.RescueAdventure;

/// <summary>Decoration on the fire station's wall: the badge, a round window, fairy lights and protruding bricks.</summary>
static class StationDecoration
{
    /// <summary>Adds the decoration to the mesh of the fire station.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        DrawBadge(mesh);
        DrawRoundWindow(mesh);
        DrawFairyLights(mesh);
        DrawProtrudingBricks(mesh);
    }

    /// <summary>Adds the fire brigade's badge to the mesh: a water drop on a round plate.</summary>
    static void DrawBadge(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(2, 7.25f, -.42f);
        mesh.AddSymbolPlate(1.1f, Palette.Honey, Palette.Ocean, static (mesh, radius) => Symbols.CreateDrop(mesh, .72f * radius));
    }

    /// <summary>Adds the lit round window under the roof to the mesh, with a cross of glazing bars.</summary>
    static void DrawRoundWindow(MeshBuilder mesh)
    {
        const float BarLength = 1.8f;
        using var _ = mesh.PushTransform(-7.2f, 7.1f, -.38f);
        mesh.SetPaint(StationColours.Lamplight.WithGlow(.6f))
            .AddExtruded(Outline.Circle(default, radius: .95f, segments: 24), thickness: .1f, edgeRadius: .03f);
        mesh.SetPaint(StationColours.Trim.WithGloss(.3f));
        mesh.AddBox(0, 0, -.06f, new(BarLength, .14f, .12f), edgeRadius: .04f);
        mesh.AddBox(0, 0, -.06f, new(.14f, BarLength, .12f), edgeRadius: .04f);
        using var upright = mesh.PushTransform(Vector3.Zero, pitch: -90);
        mesh.AddFlatRing(radius: .98f, thickness: .15f, segments: 28);
    }

    static void DrawFairyLights(MeshBuilder mesh)
    {
        const float HalfSpan = 4.2f;
        for (float x = -12.6f; x < FireStationModel.HalfWidth; x += 2 * HalfSpan)
        {
            Vector3 left = new(x - HalfSpan, FireStationModel.Height - .2f, -.6f);
            Vector3 right = new(x + HalfSpan, FireStationModel.Height - .2f, -.6f);
            var bulbs = Lights.CreateSaggingLine(left, right, .75f, 11);
            mesh.AddFairyLights(bulbs, Palette.Honey, Palette.Blossom, Palette.Sky, Palette.Lime);
        }
    }

    /// <summary>Adds a few bricks that protrude from the wall to the mesh.</summary>
    static void DrawProtrudingBricks(MeshBuilder mesh)
    {
        (float X, float Y)[] positions =
        [
            (-9.6f, 6.2f), (-8.4f, 8.1f), (-9.1f, 2.4f), (-5.6f, 7.2f), (-4.7f, 2), (-3.9f, 2.5f), (-1.3f, 8.3f), (-.5f, 7.8f),
            (1.7f, 6.7f), (2.4f, 7.2f), (1.9f, 1.6f), (9.8f, 7.9f), (10.4f, 3), (9.9f, 5.6f), (3, 8.6f), (-6.9f, 5.6f),
        ];
        mesh.SetPaint(StationColours.Brick.Mix(Palette.Milk, .12f).WithGloss(.12f));
        foreach (var (x, y) in positions) mesh.AddBox(x, y, -.36f, new(.95f, .42f, .1f), edgeRadius: .04f);
    }
}
