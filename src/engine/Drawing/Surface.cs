namespace Toybox;

/// <summary>
/// The names that toys and flat things understand, and what their values come to. Colour, printed picture, gloss, mud and paleness may
/// differ from copy to copy: all are still drawn in one call.
/// </summary>
public readonly record struct Surface
{
    /// <summary>Multiplies the paint of tinted parts, and everything flat.</summary>
    public static readonly PropertyId Colour = "_Color";

    /// <summary>The picture that is printed on it, and which part of the picture: size and corner, counted from the lower left.⧉3</summary>
    public static readonly PropertyId Decal = "_MainTex";
    public static readonly PropertyId DecalScale = "_MainTex_Scale";
    public static readonly PropertyId DecalOffset = "_MainTex_Offset";

    /// <summary>0 is rubber, .7 moulded plastic.</summary>
    public static readonly PropertyId Smoothness = "_Smoothness";

    /// <summary>What the gloss throws back: white is plastic, dark grey dull.</summary>
    public static readonly PropertyId SpecularColour = "_SpecularColor";

    /// <summary>The calm glow around the sharp highlight: its colour, and as alpha its strength. Plastic has .078.</summary>
    public static readonly PropertyId SheenColour = "_SpecularColor2";

    /// <summary>
    /// For <see cref="PaintMaterial.Global"/>: where the light is that all things gleam in, and its colour, of which middle grey
    /// changes nothing. Without them it is the sun.
    /// ⧉2</summary>
    public static readonly PropertyId SpecularDirection = "_FakeSpecularLightDirection";
    public static readonly PropertyId SpecularLight = "_FakeSpecularLightColor";

    /// <summary>How much mud lies on it, 0 to 1; and the mud's colour, if it is not mud.⧉2</summary>
    public static readonly PropertyId DirtAmount = "_DirtAmount";
    public static readonly PropertyId DirtColour = "_DirtColor";

    /// <summary>How far all of it has turned to another colour, 0 to 1.⧉2</summary>
    public static readonly PropertyId BlendAmount = "_BlendAmount";
    public static readonly PropertyId BlendColour = "_BlendColor";

    /// <summary>0 is grey, 1 as painted, above 1 brighter.</summary>
    public static readonly PropertyId Saturation = "_ColorAmount";

    /// <summary>How opaque it is, besides the alpha of its colour.</summary>
    public static readonly PropertyId Alpha = "_Alpha";

    /// <summary>Slides the picture along a line, counted in pictures.</summary>
    public static readonly PropertyId TextureOffset = "_TileOffset";

    const float Plastic = .7f;
    const float PlasticSheen = .078f;
    const float MaxSheen = 6;

    static readonly Tint mud = new Colour(0x7A5230);

    internal static readonly Surface Plain =
        new() { Opacity = 1, Window = new(0, 0, 1, 1), InstanceMaterial = new(default, default, 1, 1) };

    /// <summary>None leaves the renderer its own.</summary>
    internal Tint? Tint { get; private init; }

    internal float Opacity { get; private init; }

    internal Texture? Texture { get; private init; }

    /// <summary>Upper left corner and size within the picture.</summary>
    internal Vector4 Window { get; private init; }

    internal float Slide { get; private init; }

    /// <summary>What goes with each copy where something is more than plain.</summary>
    internal InstanceMaterial InstanceMaterial { get; private init; }

    internal bool HasInstanceMaterial { get; private init; }

    /// <param name="number">Tells copies apart, so that no two are muddy in the same places.</param>
    internal static Surface Combine(MaterialProperties? own, MaterialProperties? shared, int number)
    {
        MaterialProperties? From(PropertyId id) =>
            own is not null && own.Has(id) ? own : shared is not null && shared.Has(id) ? shared : null;
        float Number(PropertyId id, float usual) => From(id)?.Number(id) ?? usual;
        Tint Colour(PropertyId id, Tint usual) => From(id)?.Tint(id) ?? usual;

        float dirt = Number(DirtAmount, 0);
        float blend = Number(BlendAmount, 0);
        float gloss = Math.Clamp(Number(Smoothness, Plastic) / Plastic, 0, 1.4f) * Brightness(Colour(SpecularColour, Toybox.Tint.White));
        float sheen = From(SheenColour)?.Tint(SheenColour) is { } glow
                ? MathF.Min(glow.Alpha / PlasticSheen * Brightness(glow), MaxSheen) : 1;
        float colourfulness = Number(Saturation, 1);
        float Brightness(Tint tint) => Math.Clamp((tint.Red + tint.Green + tint.Blue) / 3, 0, 1);
        var scale = From(DecalScale)?.Vector(DecalScale) ?? new(1, 1, 0, 0);
        var offset = From(DecalOffset)?.Vector(DecalOffset) ?? default;
        bool isCoated = dirt > 0 || blend > 0 || MathF.Abs(gloss - 1) > .01f || MathF.Abs(sheen - 1) > .01f
            || colourfulness != 1;
        return new()
        {
            Tint = From(Surface.Colour)?.Tint(Surface.Colour),
            Opacity = Number(Alpha, 1),
            Texture = From(Decal)?.Texture(Decal),
            Window = new(offset.X, 1 - offset.Y - scale.Y, scale.X, scale.Y),
            Slide = Number(TextureOffset, 0),
            HasInstanceMaterial = isCoated,
            InstanceMaterial =
            new(new(Colour(DirtColour, mud).LinearRgb, dirt), new(Colour(BlendColour, new(.6f, .6f, .62f)).LinearRgb, blend),
                gloss, colourfulness, number % 97 * .37f, sheen),
        };
    }
}
