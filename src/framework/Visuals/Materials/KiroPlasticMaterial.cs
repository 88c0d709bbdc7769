namespace Mobbi;

/// <summary>
/// Gives a renderer the look of moulded plastic, and is the way to recolour a thing, to swap what is printed on it and to step through
/// printed faces. Things that show the same pictures share a material; all else belongs to each of them, and they are drawn together.
/// </summary>
public class KiroPlasticMaterial : Component
{
    const float FloatTolerance = .0001f;
    const float SquaredTolerance = 1e-10f;

    internal static readonly PropertyId bumpMapId = "_BumpMap";
    internal static readonly PropertyId shadowMapId = "_ShadowMap";

    static readonly PropertyId widthId = "_Width";
    static readonly PropertyId smoothness2Id = "_Smoothness2";
    static readonly PropertyId width2Id = "_Width2";
    static readonly PropertyId specLight2DirId = "_Specular2_Dir";
    static readonly PropertyId bumpAmountId = "_BumpAmount";
    static readonly PropertyId bakeMultiplierId = "_BakeMultiplier";
    static readonly PropertyId shadingDepthId = "_Depth";

    /// <summary>The renderer that it paints; the one on its own object, if the scene names no other.</summary>
    public Renderer renderer = null!;

    Tint? color;
    Texture? decal;
    Texture? bumpMap;
    Texture? shadowMap;
    Vector2 decalTiling = Vector2.One;
    Vector2 decalOffset;
    Tint specularColor = Tint.White;
    Tint specularColor2 = new(1, 1, 1, .078f);
    float smoothness = .7f;
    float width = 1;
    float smoothness2 = .35f;
    float width2 = 10;
    float bumpAmount = 1;
    float bakeMultiplier = .33f;
    float shadingDepth = .7f;
    Vector3 specLight2Direction = new(0, .66f, .28f);
    MaterialPreset preset = MaterialPreset.ShinyPlasticRound;

    /// <summary>By itself a toy keeps the colour that it was designed in.</summary>
    public Tint Color
    {
        get => color ?? Tint.White;
        set
        {
            color = value;
            SetProperty(Surface.Colour, value);
        }
    }

    /// <summary>What is printed on it.</summary>
    public Texture? Decal
    {
        get => decal;
        set => SetTexture(ref decal, value);
    }

    /// <summary>The size of the part of the picture that shows, as shares.</summary>
    public Vector2 DecalTiling
    {
        get => decalTiling;
        set => SetProperty(Surface.DecalScale, decalTiling = value);
    }

    /// <summary>The lower left corner of the part of the picture that shows.</summary>
    public Vector2 DecalOffset
    {
        get => decalOffset;
        set => SetProperty(Surface.DecalOffset, decalOffset = value);
    }

    public Tint SpecularColor
    {
        get => specularColor;
        set => SetProperty(Surface.SpecularColour, specularColor = value);
    }

    public float Smoothness
    {
        get => smoothness;
        set => SetProperty(Surface.Smoothness, smoothness = value);
    }

    public float Width
    {
        get => width;
        set => SetProperty(widthId, width = value);
    }

    public Tint SpecularColor2
    {
        get => specularColor2;
        set => SetProperty(Surface.SheenColour, specularColor2 = value);
    }

    public float Smoothness2
    {
        get => smoothness2;
        set => SetProperty(smoothness2Id, smoothness2 = value);
    }

    public float Width2
    {
        get => width2;
        set => SetProperty(width2Id, width2 = value);
    }

    public Vector3 SpecularLight2Direction
    {
        get => specLight2Direction;
        set => SetProperty(specLight2DirId, new Vector4(specLight2Direction = value, 0));
    }

    public Texture? BumpMap
    {
        get => bumpMap;
        set => SetTexture(ref bumpMap, value);
    }

    public float BumpAmount
    {
        get => bumpAmount;
        set => SetProperty(bumpAmountId, bumpAmount = value);
    }

    public Texture? ShadowMap
    {
        get => shadowMap;
        set => SetTexture(ref shadowMap, value);
    }

    public float BakeMultiplier
    {
        get => bakeMultiplier;
        set => SetProperty(bakeMultiplierId, bakeMultiplier = value);
    }

    public float ShadingDepth
    {
        get => shadingDepth;
        set => SetProperty(shadingDepthId, shadingDepth = value);
    }

    /// <summary>A ready look. At the start its gloss replaces what the scene has set one by one.</summary>
    public MaterialPreset Preset
    {
        get => preset;
        set
        {
            preset = value;
            if (IsReady) HandlePresetChanged();
        }
    }

    /// <summary>Things with the same ones share a material.</summary>
    internal (Texture? Decal, Texture? Bumps, Texture? Shadows) Textures => (decal, bumpMap, shadowMap);

    // What is set earlier waits for the start.
    bool IsReady => IsCreated && renderer.IsAlive();

    /// <summary>Paints with a given material, which <see cref="PlasticMaterialManager"/> does not count.</summary>
    public void SetSharedMaterial(PaintMaterial? m) => renderer.SharedMaterial = m;

    public KiroPlasticMaterialClone Clone() => new()
    {
        Color = Color, DecalTiling = DecalTiling, DecalOffset = DecalOffset, SpecularColor = SpecularColor, Smoothness = Smoothness,
        Width = Width, SpecularColor2 = SpecularColor2, Smoothness2 = Smoothness2, Width2 = Width2,
        SpecLight2Direction = SpecularLight2Direction, BumpAmount = BumpAmount, BakeMultiplier = BakeMultiplier,
        ShadingDepth = ShadingDepth,
    };

    public void SetFromClone(KiroPlasticMaterialClone clone)
    {
        BakeMultiplier = clone.BakeMultiplier;
        BumpAmount = clone.BumpAmount;
        Color = clone.Color;
        DecalOffset = clone.DecalOffset;
        DecalTiling = clone.DecalTiling;
        ShadingDepth = clone.ShadingDepth;
        Smoothness = clone.Smoothness;
        Smoothness2 = clone.Smoothness2;
        SpecularLight2Direction = clone.SpecLight2Direction;
        SpecularColor = clone.SpecularColor;
        SpecularColor2 = clone.SpecularColor2;
        Width = clone.Width;
        Width2 = clone.Width2;
    }

    protected override void OnCreated()
    {
        renderer = renderer.OrNull() ?? this.Get<Renderer>()
            ?? throw new NullReferenceException("[KiroPlasticMaterial::Init] Renderer is null");
        color ??= renderer is ModelRenderer toy ? toy.Colour : Tint.White;
        // This writes all values too.
        PlasticMaterialManager.AddMaterial(this);
        HandlePresetChanged();
    }

    protected override void OnDestroyed()
    {
        if (renderer is not null) PlasticMaterialManager.RemoveMaterial(this);
    }

    void HandlePresetChanged()
    {
        if (preset == MaterialPreset.None) return;
        bool isRubber = preset is MaterialPreset.SatinRubber or MaterialPreset.TottleArms;
        Smoothness = isRubber ? .1f : .7f;
        SpecularColor = isRubber ? new(.3f, .3f, .3f) : Tint.White;
        if (!isRubber) Smoothness2 = .35f;
        SpecularColor2 = isRubber ? Tint.Clear : new(1, 1, 1, .078f);
        if (preset != MaterialPreset.TottleFace) return;
        DecalTiling = new(.25f);
        DecalOffset = new(0, .75f);
    }

    void SetTexture(ref Texture? field, Texture? texture)
    {
        // Its shared material is found by its pictures: it leaves that of the old ones and joins that of the new ones.
        bool isCounted = IsCreated && renderer is not null;
        if (isCounted) PlasticMaterialManager.RemoveMaterial(this);
        field = texture;
        if (isCounted) PlasticMaterialManager.AddMaterial(this);
    }

    void SetProperty(PropertyId id, float value)
    {
        if (IsReady && !(renderer.Properties.Has(id) && MathF.Abs(renderer.Properties.Number(id) - value) <= FloatTolerance))
            renderer.Properties.Set(id, value);
    }

    void SetProperty(PropertyId id, Vector2 value) => SetProperty(id, new Vector4(value, 0, 0));

    // A value that was never set has to be written, also if it is zero.
    void SetProperty(PropertyId id, Vector4 value)
    {
        if (IsReady && !(renderer.Properties.Has(id) && Vector4.DistanceSquared(renderer.Properties.Vector(id), value) < SquaredTolerance))
            renderer.Properties.Set(id, value);
    }
}
