namespace Mobbi.Farm;

/// <summary>Washing line with a cloth that serves as the background of the matching game. Lengths are in toy units.</summary>
static class WashingLine
{
    const float ClothWidth = 19.5f;
    const float ClothHeight = 12.4f;

    static readonly Toy toy = new()
    {
        Name = "Washing line",
        CollisionShapes = [],
        Model = Model.Create(DrawWashingLine),
    };

    /// <summary>
    /// Adds the washing line. A swipe that starts on its cloth changes the sub-scene only if it starts at the left or right edge of the
    /// screen.
    /// </summary>
    public static void AddWashingLine(this SubScene scene)
    {
        var line = scene.Add(toy, new(0, 0, .5f));
        scene.AddHangingCloth(Pattern.Gingham(new(0xF08878), Palette.Milk), line.Transform);
        line.AddTouchArea(new Vector3(ClothWidth, ClothHeight, .2f), new(0, ClothHeight / 2, 0));
        line.Add<PlayingField>();
    }

    // Adds a cloth that hangs from the washing line: a floor panel that is turned upright.
    static void AddHangingCloth(this SubScene scene, Pattern pattern, Transform line)
    {
        var cloth = new FloorPanel(pattern) { Width = ClothWidth, FrontZ = .5f, BackZ = ClothHeight, IsSolid = false };
        scene.Add(cloth, parent: line).Transform.LocalEulerAngles = new(-90, 0, 0);
    }

    static void DrawWashingLine(MeshBuilder mesh)
    {
        const int PegCount = 7, PegSpacing = 3;
        const float PostX = ClothWidth / 2 + .5f;
        mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .3f).WithGloss(.2f);
        mesh.ForBothSides(PostX, x => mesh.AddStandingBox(x, 0, 0, new(.5f, ClothHeight + .5f, .5f), edgeRadius: .2f));

        mesh.Paint = Palette.Milk;
        mesh.AddTube(radius: .09f, segments: 8, new(-PostX, ClothHeight, -.1f), new(PostX, ClothHeight, -.1f));

        Colour[] pegColours = [Palette.Honey, Palette.Sky, Palette.Lime, Palette.Carrot];
        for (int i = 0; i < PegCount; i++)
        {
            mesh.Paint = pegColours[i % pegColours.Length];
            mesh.AddBox((i - PegCount / 2) * PegSpacing, ClothHeight - .1f, -.2f, new(.32f, .9f, .3f), edgeRadius: .12f);
        }
    }
}
