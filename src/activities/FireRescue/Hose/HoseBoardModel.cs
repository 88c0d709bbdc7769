namespace Mobbi.FireRescue;

/// <summary>3D model of the tiled board of the hose puzzle.</summary>
static class HoseBoardModel
{
    static readonly Colour tileColour = new(0x1E8E96);

    static readonly Action<MeshBuilder>[] motifs = [DrawDrop, DrawFish, DrawWaves, DrawStar];

    /// <summary>
    /// Creates the 3D model of the tiled hose board with its frame. Gold plates mark the start and end cells of the hose.
    /// </summary>
    /// <param name="plates">Column and row of each gold plate.</param>
    public static Model CreateBoard(int size, IReadOnlyList<(int X, int Y)> plates) => Model.Create(mesh =>
    {
        DrawBoardFrame(mesh, size);
        float half = size / 2f;
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
            {
                using var _ = mesh.PushTransform(new Vector3(x + .5f - half, half - y - .5f, 0), pitch: -90);
                if (plates.Contains((x, y))) DrawGoldPlate(mesh);
                else DrawTile(mesh, x, y);
            }
    });

    static void DrawBoardFrame(MeshBuilder mesh, int size)
    {
        var hole = CreateSquare(margin: .02f, cornerRadius: .1f);
        var frame = CreateSquare(margin: .25f, cornerRadius: .3f);
        mesh.SetPaint(HoseHouseModels.StoneColour.WithGloss(.35f)).AddExtruded(frame, thickness: .34f, edgeRadius: .1f, hole);
        mesh.SetPaint(tileColour.Mix(Palette.Night, .35f)).AddBox(0, 0, .1f, new(size + .1f, size + .1f, .1f), edgeRadius: .02f);

        Outline CreateSquare(float margin, float cornerRadius)
        {
            float width = size + 2 * margin;
            return Symbols.CreateRectangle(mesh, width, width, cornerRadius, -size / 2f - margin);
        }
    }

    static void DrawGoldPlate(MeshBuilder mesh)
    {
        mesh.SetPaint(tileColour.Mix(Palette.Night, .3f).WithGloss(.6f)).AddBoxTop(width: .94f, depth: .94f, edgeRadius: .06f);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .35f).WithGloss(1)).AddFlatRing(radius: .34f, thickness: .05f);
    }

    // Adds a glazed tile of the hose board. Every second tile is lighter and has a painted motif.
    static void DrawTile(MeshBuilder mesh, int x, int y)
    {
        bool hasMotif = (x + y) % 2 == 1;
        mesh.SetPaint(tileColour.Mix(Palette.Sky, hasMotif ? .22f : 0).WithGloss(.6f))
            .AddBoxTop(width: .94f, depth: .94f, edgeRadius: .06f);
        if (hasMotif) DrawMotif(mesh, motifs[(x + 3 * y) / 2 % motifs.Length]);
    }

    /// <summary>Paints a motif on a tile of the hose board, in a lighter shade of the tile's colour.</summary>
    static void DrawMotif(MeshBuilder mesh, Action<MeshBuilder> draw)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .06f, 0), pitch: 90, scale: 1.4f);
        mesh.SetPaint(tileColour.Mix(Palette.Milk, .45f).WithGloss(.5f));
        draw(mesh);
    }

    static void DrawFlatShape(MeshBuilder mesh, Outline outline) => mesh.AddExtruded(outline, thickness: .03f, edgeRadius: .01f);

    static void DrawDrop(MeshBuilder mesh) => DrawFlatShape(mesh, Symbols.CreateDrop(mesh, radius: .15f).At(0, -.07f));

    static void DrawStar(MeshBuilder mesh) => DrawFlatShape(mesh, Symbols.CreateStar(mesh, radius: .2f));

    static void DrawFish(MeshBuilder mesh)
    {
        var body = Outline.SmoothClosed(
            new(-.2f, 0), new(-.02f, -.13f), new(.19f, -.06f), new(.24f, 0), new(.19f, .06f), new(-.02f, .13f));
        DrawFlatShape(mesh, body);
        var tail = mesh.RoundedOutline(.02f, new(-.29f, -.12f), new(-.15f, 0), new(-.29f, .12f));
        DrawFlatShape(mesh, tail);
    }

    static void DrawWaves(MeshBuilder mesh)
    {
        DrawWave(mesh, -.1f);
        DrawWave(mesh, .1f);
    }

    static void DrawWave(MeshBuilder mesh, float y)
    {
        var points = Angle.DirectionsBetween(0, 720, steps: 24)
            .Select((direction, i) => new Vector3(-.24f + .02f * i, y + .045f * direction.Y, 0));
        mesh.AddTube(radius: .032f, segments: 6, [.. points]);
    }
}
