using Toybox.Toys.Building;

namespace Mobbi.AmusementPark;

/// <summary>Shapes of the bricks with slides and flags. At the end of a slide, the player can attach the seat of the next one.</summary>
static class SlideToys
{
    static readonly Dictionary<(int Width, int Layers, bool IsRight), BrickShape> slides = CreateSlides();

    public static BrickShape Flag { get; } =
        new("Flag", "..", 2, static (mesh, size) => mesh.AddBrick(width: 2, depth: 2, size.Y, hasPegs: false));

    public static Model Pole { get; } =
        Model.Create(static mesh => mesh.SetPaint(ParkToys.Brass).AddTube(radius: .05f, segments: 7, new(0, 0, 0), new(0, 1.9f, 0)));

    public static Model Cloth { get; } = Model.Create(static mesh =>
    {
        using (mesh.PushTransform(.55f, 1.55f, 0))
        {
            mesh.SetPaint(Palette.Poppy).AddBox(new(1.05f, .62f, .07f), edgeRadius: .03f);
            mesh.SetPaint(Palette.Milk).AddBox(new(1.06f, .2f, .08f), edgeRadius: .03f);
        }
    });

    /// <summary>Creates the menu image of the flag brick, which includes the flag.</summary>
    public static Texture CreateFlagPicture(RgbaColour colour)
    {
        var portrait = new Portrait { Width = 160, Yaw = 18, Pitch = 16, Margin = .06f, Customise = AddFlag };
        return portrait.CreateTexture();

        void AddFlag(SceneObject sceneObject)
        {
            var renderer = sceneObject.AddChild("Brick").Add<ModelRenderer>();
            renderer.Model = Flag.Model;
            renderer.Colour = (Colour)colour;
            sceneObject.AddPart("Pole", Pole, new(0, Flag.Height, 0)).AddPart("Cloth", Cloth);
        }
    }

    /// <summary>Returns the shape of a brick with a slide.</summary>
    /// <param name="width">Number of pegs from the seat to the end of the slide. Possible sizes are 3 by 2 and 4 by 4.</param>
    /// <param name="layers">Height of the slide, in layers of bricks.</param>
    /// <param name="isRight">Whether the slide leads down to the right.</param>
    public static BrickShape GetSlideShape(int width, int layers, bool isRight) => slides[(width, layers, isRight)];

    /// <summary>Whether a brick has a slide.</summary>
    /// <param name="isRight">Whether the slide leads down to the right.</param>
    public static bool TryGetSlideDirection(BrickShape shape, out bool isRight)
    {
        var match = slides.FirstOrDefault(slide => slide.Value == shape);
        isRight = match.Key.IsRight;
        return match.Value is not null;
    }

    static Dictionary<(int Width, int Layers, bool IsRight), BrickShape> CreateSlides()
    {
        Dictionary<(int Width, int Layers, bool IsRight), BrickShape> shapes = [];
        foreach (var (width, layers) in new[] { (3, 2), (4, 4) })
        {
            foreach (bool isRight in new[] { true, false })
            {
                string pegs = new('.', width);
                shapes.Add((width, layers, isRight), new("Slide", pegs, layers, (mesh, size) => DrawSlide(mesh, size, isRight)));
            }
        }
        return shapes;
    }

    // Adds a slide: a platform that is one peg wide, and a slope between two side walls.
    static void DrawSlide(MeshBuilder mesh, Vector2 size, bool isRight)
    {
        const float Depth = 2 * Grid.PegSpacing - Grid.Gap;
        const float WallThickness = .13f;
        var slope = CreateSlope(size);
        var wall = CreateSlideOutline(size, slope, slopeOffset: .24f, platformOffset: 0);
        foreach (float side in (float[])[-1, 1]) AddBody(wall, side * (Depth - WallThickness) / 2, WallThickness);
        mesh.Paint = Palette.Milk;
        var chute = CreateSlideOutline(size, slope, slopeOffset: .02f, platformOffset: .02f);
        AddBody(chute, 0, Depth - 2 * WallThickness);

        void AddBody(Vector2[] outline, float z, float depth)
        {
            var rim = isRight ? outline : Mirror(outline);
            using (mesh.PushTransform(0, 0, z)) mesh.AddExtruded(mesh.RoundedOutline(.04f, rim), depth, edgeRadius: .04f);
        }
    }

    /// <summary>Returns the points along the chute of a slide that descends to the right, from the platform to the end.</summary>
    static List<Vector2> CreateSlope(Vector2 size)
    {
        const int Steps = 12;
        const float EndHeight = .2f;
        float halfWidth = size.X / 2;
        float platformEnd = -halfWidth + Grid.PegSpacing;
        List<Vector2> slope = [];
        for (int i = 0; i <= Steps; i++)
        {
            float progress = i / (float)Steps;
            float smoothProgress = progress * progress * (3 - 2 * progress);
            slope.Add(new(float.Lerp(platformEnd, halfWidth, progress), float.Lerp(size.Y, EndHeight, smoothProgress)));
        }
        return slope;
    }

    /// <summary>Returns the outline of a part of the slide, from the ground to a line above the slope.</summary>
    /// <param name="slopeOffset">Height of the upper edge above the slope, in units.</param>
    /// <param name="platformOffset">Height of the upper edge above the platform, in units.</param>
    static Vector2[] CreateSlideOutline(Vector2 size, List<Vector2> slope, float slopeOffset, float platformOffset)
    {
        float halfWidth = size.X / 2;
        var upperEdge = Enumerable.Reverse(slope).Select(point => point + new Vector2(0, slopeOffset));
        return [new(-halfWidth, 0), new(halfWidth, 0), .. upperEdge, new(-halfWidth, size.Y + platformOffset)];
    }

    // Mirrors an outline and reverses the order of its corners, because mirroring alone would turn the front of the body to the back.
    static Vector2[] Mirror(Vector2[] outline) =>
        [.. Enumerable.Reverse(outline).Select(static position => position with { X = -position.X })];
}
