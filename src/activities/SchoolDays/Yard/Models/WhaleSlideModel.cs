namespace Mobbi.SchoolDays;

/// <summary>Slide of the whale-shaped climbing frame: the deck on the whale's back, and the chute down its nose.</summary>
static class WhaleSlideModel
{
    /// <summary>Bézier control points of the whale's slide, from the top down the nose to the ground.</summary>
    public static readonly Vector3[] SlidePath = [new(-2.7f, 4.25f, 0), new(-4.6f, 4.1f, 0), new(-4.3f, .55f, 0), new(-6.9f, .5f, 0)];

    /// <summary>Standing position for figures at the top of the whale's slide.</summary>
    public static readonly Vector3 SlideTop = new(-1.75f, 4.2f, 0);

    /// <summary>Adds the railed deck at the top of the whale's slide to the mesh.</summary>
    public static void DrawDeck(MeshBuilder mesh)
    {
        Vector2[] platformProfile = [new(0, 0), new(1.15f, 0), new(1.15f, .34f), new(0, .34f)];
        mesh.SetPaint(Palette.Poppy).AddRevolved(SlideTop.Add(y: -.4f), segments: 30, edgeRadius: .1f, platformProfile);
        Vector3[] railing =
        [
            SlideTop + new Vector3(.75f, -.1f, .75f),
            SlideTop + new Vector3(.95f, .95f, .75f),
            SlideTop + new Vector3(1.1f, .95f, 0),
            SlideTop + new Vector3(.95f, .95f, -.75f),
            SlideTop + new Vector3(.75f, -.1f, -.75f),
        ];
        mesh.SetPaint(WhaleModel.PaleSkin).AddTube(radius: .1f, segments: 8, railing);
    }

    /// <summary>
    /// Adds the chute of the whale's slide to the mesh. It consists of parallel tubes, with the outermost ones raised as side rails.
    /// </summary>
    public static void DrawChute(MeshBuilder mesh)
    {
        const int Segments = 20;
        const int TubesPerSide = 5;
        var centreLine = Enumerable.Range(0, Segments + 1)
            .Select(static step => step / (float)Segments)
            .Select(static t => Paths.WayPath.Bezier.GetPoint(SlidePath[0], SlidePath[1], SlidePath[2], SlidePath[3], t))
            .ToArray();
        for (int tube = -TubesPerSide; tube <= TubesPerSide; tube++)
        {
            bool isRail = Math.Abs(tube) == TubesPerSide;
            float radius = isRail ? .17f : .15f;
            Vector3 offset = new(0, isRail ? .14f : -.16f, .19f * tube);
            mesh.SetPaint((isRail ? Palette.Carrot : Palette.Honey).WithGloss(.6f));
            mesh.AddTube(radius, segments: 8, [.. centreLine.Select(point => point + offset)]);
        }
    }
}
