namespace Toybox.Toys.Effects;

/// <summary>
/// Style of a <see cref="CurtainTransition"/>: overlapping rows of shapes, such as trees or clouds, on a plain background.
/// </summary>
/// <param name="BackgroundColour">Colour of the background.</param>
/// <param name="ShapeHalfWidth">Half the width of a shape, in model units.</param>
/// <param name="Draw">Draws a shape about two units high, standing on the origin. The second argument is the variant of the shape, from 0
/// to 11.</param>
public sealed record CurtainStyle(string Name, Colour BackgroundColour, float ShapeHalfWidth, Action<MeshBuilder, int> Draw)
{
    /// <summary>Height of the ragged top edge, as a fraction of the curtain's height.</summary>
    public const float TopEdgeRatio = .3f;

    /// <summary>Width of each half of the curtain, in model units.</summary>
    const float PanelWidth = 10.2f;

    /// <summary>Height of the curtain, in model units.</summary>
    const float PanelHeight = 7.2f;

    const int PixelHeight = 720;

    static readonly Colour[] greens =
        [Palette.Leaf, Palette.Pine.Mix(Palette.Leaf, .35f), Palette.Leaf.Mix(Palette.Lime, .5f), Palette.Pine];

    public static CurtainStyle Trees { get; } = new("Trees", Palette.Pine.Mix(Palette.Night, .2f), ShapeHalfWidth: .65f, DrawTree);

    public static CurtainStyle Clouds { get; } = new("Clouds", Palette.Sky.Mix(Palette.Milk, .5f), ShapeHalfWidth: 1.9f, DrawCloud);

    readonly Model ground = Model.Create(mesh =>
        mesh.SetPaint(BackgroundColour).AddBox(new(PanelWidth, 1.5f * PanelHeight, .2f), edgeRadius: .1f));
    readonly Model[] variants = [.. Enumerable.Range(0, CurtainPattern.VariantCount).Select(i => Model.Create(mesh => Draw(mesh, i)))];

    /// <summary>Renders the left or right half of the curtain to a texture.</summary>
    public Texture RenderHalf(bool isRight) =>
        Render(new(PanelWidth, PanelHeight) { LeftEnd = HalfLeftEnd, GroundX = -HiddenEdgeWidth }, isMirrored: isRight);

    /// <summary>
    /// Renders the ragged top edge of the left or right half of the curtain to a texture. It shows only the tops of the highest shapes.
    /// </summary>
    public Texture RenderTopEdge(bool isRight) =>
        Render(new(PanelWidth, PanelHeight * TopEdgeRatio) { LeftEnd = HalfLeftEnd, Bottom = PanelHeight }, isMirrored: isRight);

    /// <summary>
    /// Renders a whole curtain, with ragged edges on both sides, to a texture. For transitions in which one or more curtains sweep across
    /// the screen.
    /// </summary>
    public Texture RenderWhole()
    {
        float leftEnd = -(PanelWidth / 2 + FringeWidth - ShapeHalfWidth);
        return Render(new(PanelWidth + 2 * FringeWidth, PanelHeight) { LeftEnd = leftEnd, GroundX = 0 });
    }

    /// <summary>Width of the ragged side edge, where the shapes have no background, in model units.</summary>
    float FringeWidth => 2.5f * ShapeHalfWidth;

    // Left end of the rows of shapes on each half of the curtain, in model units.
    float HalfLeftEnd => -(PanelWidth / 2 + ShapeHalfWidth);

    // Width of the strip at the inner edge of each half that shows shapes without a background, in model units.
    float HiddenEdgeWidth => 2.2f * ShapeHalfWidth;

    static void DrawTree(MeshBuilder mesh, int variant)
    {
        bool isRingTree = variant % 3 == 1;
        using var _ = mesh.PushTransform(Vector3.Zero, scale: isRingTree ? .62f : .66f);
        if (isRingTree) mesh.AddRingTree(dark: GetGreen(variant + 3), light: GetGreen(variant + 1));
        else mesh.AddEggTree(GetGreen(variant), height: 3.4f);
    }

    static Colour GetGreen(int index) => greens[index % greens.Length];

    static void DrawCloud(MeshBuilder mesh, int variant)
    {
        var white = Palette.Sky.Mix(Palette.Milk, .5f + .25f * (variant % 3));
        using (mesh.PushTransform(new Vector3(0, .65f, 0), scale: .85f)) mesh.AddCloud(variant % 2, hasStick: false, white);
    }

    /// <summary>Section of the curtain to render to a texture. Lengths are in model units.</summary>
    readonly record struct Section(float Width, float Height)
    {
        /// <summary>Y position of the section's bottom edge.</summary>
        public float Bottom { get; init; }

        /// <summary>X position of the left end of the rows of shapes.</summary>
        public float LeftEnd { get; init; }

        /// <summary>X position of the centre of the background, or null for no background.</summary>
        public float? GroundX { get; init; }
    }

    Texture Render(Section section, bool isMirrored = false)
    {
        var portrait = new Portrait
        {
            Width = (int)MathF.Round(section.Width / PanelHeight * PixelHeight),
            Height = (int)MathF.Round(section.Height / PanelHeight * PixelHeight),
            Yaw = 0,
            Pitch = 0,
            Crop = (new(0, section.Bottom + section.Height / 2), section.Height),
            Customise = AddShapes,
        };
        return portrait.CreateTexture();

        void AddShapes(SceneObject sceneObject)
        {
            sceneObject.Transform.LocalScale = new(isMirrored ? -1 : 1, 1, 1);
            CurtainPattern pattern = new(ShapeHalfWidth, PanelHeight);
            // Draw from front to back, so that the depth test rejects most of the hidden pixels.
            foreach (var (position, variant) in pattern.LayOut(section.LeftEnd, rightEdge: section.Width / 2).Reverse())
                sceneObject.AddPart(Name, variants[variant], position);
            if (section.GroundX is { } x) sceneObject.AddPart("Ground", ground, new(x, PanelHeight / 2, 1.2f));
        }
    }
}
