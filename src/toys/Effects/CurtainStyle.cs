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
    /// <summary>Additional height that the rows of shapes cover beyond the height of the curtain, in model units.</summary>
    const float TopOverhang = 2.4f;

    /// <summary>Width of one half of the curtain, in model units.</summary>
    const float PanelWidth = 10.2f;

    /// <summary>Height of the curtain, in model units.</summary>
    const float PanelHeight = 7.2f;

    /// <summary>Height of the ragged upper edge, as a fraction of the curtain's height.</summary>
    public const float TopEdgeRatio = .3f;

    /// <summary>Vertical distance between two rows of shapes on the curtain, in model units.</summary>
    const float RowHeight = .96f;

    const int VariantCount = 12;
    const int PixelHeight = 720;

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

    readonly Model ground = Model.Create(mesh =>
        mesh.SetPaint(BackgroundColour).AddBox(new(PanelWidth, 1.5f * PanelHeight, .2f), edgeRadius: .1f));
    readonly Model[] variants = [.. Enumerable.Range(0, VariantCount).Select(i => Model.Create(mesh => Draw(mesh, i)))];

    /// <summary>Renders the texture of the left or the right half of the curtain.</summary>
    public Texture RenderHalf(bool isRight) =>
        Render(PanelWidth, groundX: -HiddenEdgeWidth, HalfLeftEnd, isMirrored: isRight);

    /// <summary>
    /// Renders the texture of the ragged upper edge for the left or right half of the curtain. It only shows the tops of the highest
    /// shapes.
    /// </summary>
    public Texture RenderTopEdge(bool isRight) =>
        Render(PanelWidth, groundX: null, HalfLeftEnd, isMirrored: isRight, bottom: PanelHeight, PanelHeight * TopEdgeRatio);

    /// <summary>
    /// Renders the texture of a whole curtain with ragged edges on both sides. The curtain can sweep across the screen as a scene
    /// transition, and several copies can overlap.
    /// </summary>
    public Texture RenderWhole() =>
        Render(PanelWidth + 2 * FringeWidth, groundX: 0, leftEnd: -(PanelWidth / 2 + FringeWidth - ShapeHalfWidth), isMirrored: false);

    /// <summary>Width of the curtain's ragged edge, where the shapes have no background, in model units.</summary>
    float FringeWidth => 2.5f * ShapeHalfWidth;

    // Left end of the rows of shapes on each half of the curtain, in model units.
    float HalfLeftEnd => -(PanelWidth / 2 + ShapeHalfWidth);

    // Distance by which the ground ends before the inner edge of a half, where only the shapes are visible.
    float HiddenEdgeWidth => 2.2f * ShapeHalfWidth;

    static Colour GetGreen(int index) => greens[index % greens.Length];

    /// <summary>Renders a section of the curtain as a texture.</summary>
    /// <param name="groundX">X position of the background's centre, in model units. Null for no background.</param>
    /// <param name="leftEnd">X position of the left end of the rows of shapes, in model units.</param>
    /// <param name="bottom">Y position of the section's lower edge, in model units.</param>
    Texture Render(float width, float? groundX, float leftEnd, bool isMirrored, float bottom = 0, float height = PanelHeight)
    {
        var portrait = new Portrait
        {
            Width = (int)MathF.Round(width / PanelHeight * PixelHeight),
            Height = (int)MathF.Round(height / PanelHeight * PixelHeight),
            Yaw = 0,
            Pitch = 0,
            Crop = (new(0, bottom + height / 2), height),
            Customise = AddShapes,
        };
        return portrait.CreateTexture();

        void AddShapes(SceneObject sceneObject)
        {
            sceneObject.Transform.LocalScale = new(isMirrored ? -1 : 1, 1, 1);
            // Draw from front to back, so that the depth test rejects most of the hidden pixels.
            foreach (var (position, variant) in LayOut(leftEnd, rightEdge: width / 2).Reverse())
                sceneObject.AddPart(Name, variants[variant], position);
            if (groundX is { } x) sceneObject.AddPart("Ground", ground, new(x, PanelHeight / 2, 1.2f));
        }
    }

    /// <summary>
    /// Returns the positions and variants of all shapes on the curtain. Every other row is shorter, so that the edge is ragged.
    /// </summary>
    /// <param name="leftEnd">X position at which the rows of shapes end on the left.</param>
    /// <param name="rightEdge">X position of the right edge of the picture.</param>
    IEnumerable<(Vector3 Position, int Variant)> LayOut(float leftEnd, float rightEdge)
    {
        float shapeSpacing = 1.5f * ShapeHalfWidth;
        float oddRowShift = .55f * ShapeHalfWidth;
        int count = 0;
        for (int row = 0; row * RowHeight < PanelHeight + TopOverhang; row++)
        {
            float rightEnd = rightEdge - 1.25f * ShapeHalfWidth - oddRowShift * (row % 2);
            for (float x = rightEnd; x > leftEnd; x -= shapeSpacing)
            {
                yield return (new(x, PanelHeight - 1 - row * RowHeight, -.45f * row), ChooseVariant(count, row));
                count++;
            }
        }
    }

    static int ChooseVariant(int count, int row) => (5 * count / 2 + row) % VariantCount;
}
