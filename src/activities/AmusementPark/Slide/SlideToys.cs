using Toybox.Toys.Building;

namespace Mobbi.AmusementPark;

/// <summary>Shapes of the bricks with slides and flags. At the end of a slide, the player can attach the seat of the next one.</summary>
static class SlideToys
{
    public static BrickShape Flag { get; } = new("Flag", "..", 2, static (mesh, size) => mesh.AddBrick(2, 2, size.Y, pegs: false));

    public static Model Pole { get; } =
        Model.Create(static mesh => mesh.SetPaint(ParkToys.Brass).AddTube(.05f, 7, new(0, 0, 0), new(0, 1.9f, 0)));

    public static Model Cloth { get; } = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Poppy);
        using (mesh.PushTransform(.55f, 1.55f, 0)) mesh.AddBox(new(1.05f, .62f, .07f), .03f);
        mesh.SetPaint(Palette.Milk);
        using (mesh.PushTransform(.55f, 1.55f, 0)) mesh.AddBox(new(1.06f, .2f, .08f), .03f);
    });

    /// <summary>Returns the menu image of the flag brick, which includes the flag.</summary>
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
    public static BrickShape Slide(int width, int layers, bool isRight) => slides[(width, layers, isRight)];

    /// <summary>Returns whether a brick has a slide.</summary>
    /// <param name="isRight">Whether the slide leads down to the right.</param>
    public static bool IsSlide(BrickShape shape, out bool isRight)
    {
        isRight = slides.Any(slide => slide.Value == shape && slide.Key.IsRight);
        return slides.ContainsValue(shape);
    }

    static readonly Dictionary<(int Width, int Layers, bool IsRight), BrickShape> slides = CreateSlides();

    static Dictionary<(int Width, int Layers, bool IsRight), BrickShape> CreateSlides()
    {
        Dictionary<(int Width, int Layers, bool IsRight), BrickShape> shapes = [];
        foreach (var (width, layers) in new[] { (3, 2), (4, 4) })
        {
            foreach (bool isRight in new[] { true, false })
            {
                string pegs = new('.', width);
                float direction = isRight ? 1 : -1;
                shapes.Add((width, layers, isRight), new("Slide", pegs, layers, (mesh, size) => DrawSlide(mesh, size, direction)));
            }
        }
        return shapes;
    }

    // Draws a platform that is one peg wide, and a slope between two side walls.
    static void DrawSlide(MeshBuilder mesh, Vector2 size, float direction)
    {
        const float Depth = 2 * Grid.PegSpacing - Grid.Gap;
        const float Wall = .13f;
        const float EndHeight = .2f;
        float halfWidth = size.X / 2;
        float top = size.Y;
        float platformEnd = -halfWidth + Grid.PegSpacing;
        List<Vector2> slope = [];
        for (int i = 0; i <= 12; i++)
        {
            float progress = i / 12f;
            float x = float.Lerp(platformEnd, halfWidth, progress);
            float y = float.Lerp(top, EndHeight, progress * progress * (3 - 2 * progress));
            slope.Add(new(x, y));
        }
        foreach (float side in (float[])[-1, 1]) AddBody(.24f, side * (Depth - Wall) / 2, Wall);
        mesh.Paint = Palette.Milk;
        AddBody(.02f, 0, Depth - 2 * Wall);

        // Adds a body whose upper edge is above the slope by the given distance.
        void AddBody(float extraHeight, float z, float depth)
        {
            List<Vector2> outline = [new(-halfWidth, 0), new(halfWidth, 0)];
            for (int i = slope.Count - 1; i >= 0; i--) outline.Add(slope[i] + new Vector2(0, extraHeight));
            outline.Add(new(-halfWidth, top + (extraHeight > .1f ? 0 : extraHeight)));
            // Also reverse the order of the corners, because mirroring alone would turn the front of the body to the back.
            Vector2[] rim = direction > 0
                ? [.. outline] : [.. Enumerable.Reverse(outline).Select(static position => position with { X = -position.X })];
            using (mesh.PushTransform(0, 0, z)) mesh.AddExtruded(mesh.RoundedOutline(.04f, rim), depth, .04f);
        }
    }
}
