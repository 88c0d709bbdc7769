namespace Toybox.Toys.Effects;

/// <summary>
/// Appearance of a <see cref="CurtainTransition"/>: overlapping rows of a shape, such as trees or clouds, in front of a plain background.
/// </summary>
/// <param name="BackgroundColour">Colour of the background.</param>
/// <param name="ShapeHalfWidth">Half the width of the shape, in model units.</param>
/// <param name="Draw">Draws a shape that stands on the origin and is about two units high. The number from 0 to 11 is the variant of the
/// shape.</param>
public sealed record CurtainStyle(string Name, Colour BackgroundColour, float ShapeHalfWidth, Action<MeshBuilder, int> Draw)
{
    /// <summary>Width of one half of the curtain, in model units.</summary>
    const float HalfCurtainWidth = 10.2f;

    /// <summary>Height of the curtain, in model units.</summary>
    const float Height = 7.2f;

    const int VariantCount = 12;

    static readonly Colour[] greens =
        [Palette.Leaf, Palette.Pine.Mix(Palette.Leaf, .35f), Palette.Leaf.Mix(Palette.Lime, .5f), Palette.Pine];

    public static CurtainStyle Trees { get; } = new("Trees", Palette.Pine.Mix(Palette.Night, .2f), .65f, static (mesh, variant) =>
    {
        bool isRingTree = variant % 3 == 1;
        using var _ = mesh.PushTransform(Vector3.Zero, scale: isRingTree ? .62f : .66f);
        if (isRingTree) mesh.AddRingTree(dark: GetGreen(variant + 3), light: GetGreen(variant + 1));
        else mesh.AddEggTree(GetGreen(variant), height: 3.4f);
    });

    public static CurtainStyle Clouds { get; } = new("Clouds", Palette.Sky.Mix(Palette.Milk, .5f), 1.9f, static (mesh, variant) =>
    {
        var white = Palette.Sky.Mix(Palette.Milk, .5f + .25f * (variant % 3));
        using (mesh.PushTransform(new Vector3(0, .65f, 0), scale: .85f)) mesh.AddCloud(variant % 2, hasStick: false, white);
    });

    readonly Model background = Model.Create(mesh =>
        mesh.SetPaint(BackgroundColour).AddBox(new(HalfCurtainWidth, 1.5f * Height, .2f), edgeRadius: .1f));

    readonly Model[] variants = [.. Enumerable.Range(0, VariantCount).Select(i => Model.Create(mesh => Draw(mesh, i)))];

    /// <summary>
    /// Renders the texture of the left or the right half of the curtain. At its inner edge, the shapes extend beyond the background.
    /// </summary>
    public Texture RenderHalf(bool isRight)
    {
        float fringe = 2.2f * ShapeHalfWidth;
        return Render(HalfCurtainWidth, backgroundX: -fringe, shapesEndX: -HalfCurtainWidth / 2 - ShapeHalfWidth, isMirrored: isRight);
    }

    /// <summary>
    /// Renders the texture of a scene transition's curtain in one piece, with ragged edges on both sides, which can sweep across the
    /// screen. Several copies can overlap.
    /// </summary>
    public Texture RenderWhole()
    {
        float fringe = 2.5f * ShapeHalfWidth;
        return Render(HalfCurtainWidth + 2 * fringe, backgroundX: 0, shapesEndX: ShapeHalfWidth - HalfCurtainWidth / 2 - fringe,
            isMirrored: false);
    }

    static Colour GetGreen(int index) => greens[index % greens.Length];

    /// <summary>Renders the shapes in front of the background.</summary>
    /// <param name="width">Width of the picture, whose centre is at x = 0.</param>
    /// <param name="shapesEndX">X position at which the rows of shapes end on the left.</param>
    Texture Render(float width, float backgroundX, float shapesEndX, bool isMirrored)
    {
        const int PixelHeight = 720;
        var portrait = new Portrait
        {
            Width = (int)MathF.Round(width / Height * PixelHeight),
            Height = PixelHeight,
            Yaw = 0,
            Pitch = 0,
            Crop = (new(0, Height / 2), Height),
            Customise = AddShapes,
        };
        return portrait.CreateTexture();

        void AddShapes(SceneObject sceneObject)
        {
            sceneObject.Transform.LocalScale = new(isMirrored ? -1 : 1, 1, 1);
            // Draw from front to back, so that the depth test rejects most of the hidden pixels.
            foreach (var (position, variant) in ArrangeShapes(shapesEndX, rightEdge: width / 2).Reverse())
                sceneObject.AddPart(Name, variants[variant], position);
            sceneObject.AddPart("Ground", background, new(backgroundX, Height / 2, 1.2f));
        }
    }

    /// <summary>Returns the positions and variants of all shapes, row by row from the top, each in front of the row above it.</summary>
    IEnumerable<(Vector3 Position, int Variant)> ArrangeShapes(float leftEnd, float rightEdge)
    {
        const float RowSpacing = .96f;
        const int RowCount = 11;
        int count = 0;
        for (int row = 0; row < RowCount; row++)
        {
            // Every other row is shorter, so that the edge is ragged.
            float inset = row % 2 == 0 ? 1.25f : 1.8f;
            for (float x = rightEdge - inset * ShapeHalfWidth; x > leftEnd; x -= 1.5f * ShapeHalfWidth)
            {
                int variant = (5 * count / 2 + row) % VariantCount;
                yield return (new(x, Height - 1 - row * RowSpacing, -.45f * row), variant);
                count++;
            }
        }
    }
}
