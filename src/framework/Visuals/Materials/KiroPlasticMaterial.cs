namespace Mobbi;

/// <summary>
/// Plastic material of a renderer, with colour, decal and gloss. Components with the same textures share a <see cref="ShaderMaterial"/>, so
/// that they are drawn in one batch; all other properties are set per renderer.
/// </summary>
public class KiroPlasticMaterial : Component
{
    const float FloatTolerance = .0001f;

    internal static readonly PropertyId bumpMapId = "_BumpMap";
    internal static readonly PropertyId shadowMapId = "_ShadowMap";

    static readonly PropertyId widthId = "_Width";
    static readonly PropertyId smoothness2Id = "_Smoothness2";
    static readonly PropertyId width2Id = "_Width2";
    static readonly PropertyId specLight2DirId = "_Specular2_Dir";
    static readonly PropertyId bumpAmountId = "_BumpAmount";
    static readonly PropertyId bakeMultiplierId = "_BakeMultiplier";
    static readonly PropertyId shadingDepthId = "_Depth";

    /// <summary>Renderer that the plastic material is applied to. Defaults to the one on the same object.</summary>
    public Renderer renderer = null!;

    RgbaColour? color;
    Texture? decal;
    Texture? bumpMap;
    Texture? shadowMap;
    Vector2 decalTiling = Vector2.One;
    Vector2 decalOffset;
    RgbaColour specularColor = RgbaColour.White;
    RgbaColour specularColor2 = PlasticPresets.PlasticSpecularColor2;
    float smoothness = PlasticPresets.PlasticSmoothness;
    float width = 1;
    float smoothness2 = PlasticPresets.PlasticSmoothness2;
    float width2 = 10;
    float bumpAmount = 1;
    float bakeMultiplier = .33f;
    float shadingDepth = .7f;
    Vector3 specLight2Direction = new(0, .66f, .28f);
    MaterialPreset preset = MaterialPreset.ShinyPlasticRound;

    /// <summary>Colour of the plastic. Defaults to the colour of the model.</summary>
    public RgbaColour Color
    {
        get => color ?? RgbaColour.White;
        set
        {
            color = value;
            SetProperty(Surface.Colour, value);
        }
    }

    /// <summary>Texture printed on the plastic, such as a face. Null for none.</summary>
    public Texture? Decal
    {
        get => decal;
        set => SetTexture(ref decal, value);
    }

    /// <summary>Texture tiling of the decal: the fraction of the texture's width and height that is visible.</summary>
    public Vector2 DecalTiling
    {
        get => decalTiling;
        set => SetProperty(ref decalTiling, Surface.DecalScale, value);
    }

    /// <summary>Texture offset of the decal: the lower left corner of the visible part, as a fraction of the texture.</summary>
    public Vector2 DecalOffset
    {
        get => decalOffset;
        set => SetProperty(ref decalOffset, Surface.DecalOffset, value);
    }

    public RgbaColour SpecularColor
    {
        get => specularColor;
        set => SetProperty(ref specularColor, Surface.SpecularColour, value);
    }

    public float Smoothness
    {
        get => smoothness;
        set => SetProperty(ref smoothness, Surface.Smoothness, value);
    }

    public float Width
    {
        get => width;
        set => SetProperty(ref width, widthId, value);
    }

    public RgbaColour SpecularColor2
    {
        get => specularColor2;
        set => SetProperty(ref specularColor2, Surface.SheenColour, value);
    }

    public float Smoothness2
    {
        get => smoothness2;
        set => SetProperty(ref smoothness2, smoothness2Id, value);
    }

    public float Width2
    {
        get => width2;
        set => SetProperty(ref width2, width2Id, value);
    }

    public Vector3 SpecularLight2Direction
    {
        get => specLight2Direction;
        set
        {
            specLight2Direction = value;
            SetProperty(specLight2DirId, new Vector4(value, 0));
        }
    }

    public Texture? BumpMap
    {
        get => bumpMap;
        set => SetTexture(ref bumpMap, value);
    }

    public float BumpAmount
    {
        get => bumpAmount;
        set => SetProperty(ref bumpAmount, bumpAmountId, value);
    }

    public Texture? ShadowMap
    {
        get => shadowMap;
        set => SetTexture(ref shadowMap, value);
    }

    public float BakeMultiplier
    {
        get => bakeMultiplier;
        set => SetProperty(ref bakeMultiplier, bakeMultiplierId, value);
    }

    public float ShadingDepth
    {
        get => shadingDepth;
        set => SetProperty(ref shadingDepth, shadingDepthId, value);
    }

    /// <summary>Preset for the gloss of the plastic. On creation, it overrides properties that were set individually.</summary>
    public MaterialPreset Preset
    {
        get => preset;
        set
        {
            preset = value;
            if (IsReady) HandlePresetChanged();
        }
    }

    internal PlasticTextures Textures => new(decal, bumpMap, shadowMap);

    // Values that are set before the component is created are applied in OnCreated.
    bool IsReady => IsCreated && renderer.IsAlive();

    protected override void OnCreated()
    {
        renderer = renderer.AliveOrNull() ?? this.Get<Renderer>()
            ?? throw new NullReferenceException("[KiroPlasticMaterial::Init] Renderer is null");
        color ??= renderer is ModelRenderer modelRenderer ? modelRenderer.Colour : RgbaColour.White;
        // This also applies all properties to the renderer.
        PlasticMaterialManager.AddMaterial(this);
        HandlePresetChanged();
    }

    void HandlePresetChanged() => PlasticPresets.Apply(preset, this);

    /// <summary>Assigns a shared material directly, bypassing the <see cref="PlasticMaterialManager"/>.</summary>
    public void SetSharedMaterial(ShaderMaterial? material) => renderer.SharedMaterial = material;

    /// <summary>Copies all properties of the plastic material except its textures. See <see cref="SetFromClone"/>.</summary>
    public KiroPlasticMaterialClone Clone() => new()
    {
        Color = Color,
        DecalTiling = DecalTiling,
        DecalOffset = DecalOffset,
        SpecularColor = SpecularColor,
        Smoothness = Smoothness,
        Width = Width,
        SpecularColor2 = SpecularColor2,
        Smoothness2 = Smoothness2,
        Width2 = Width2,
        SpecLight2Direction = SpecularLight2Direction,
        BumpAmount = BumpAmount,
        BakeMultiplier = BakeMultiplier,
        ShadingDepth = ShadingDepth,
    };

    /// <summary>Restores properties that were copied with <see cref="Clone"/>.</summary>
    public void SetFromClone(KiroPlasticMaterialClone clone)
    {
        Color = clone.Color;
        DecalTiling = clone.DecalTiling;
        DecalOffset = clone.DecalOffset;
        SpecularColor = clone.SpecularColor;
        Smoothness = clone.Smoothness;
        Width = clone.Width;
        SpecularColor2 = clone.SpecularColor2;
        Smoothness2 = clone.Smoothness2;
        Width2 = clone.Width2;
        SpecularLight2Direction = clone.SpecLight2Direction;
        BumpAmount = clone.BumpAmount;
        BakeMultiplier = clone.BakeMultiplier;
        ShadingDepth = clone.ShadingDepth;
    }

    /// <summary>Reapplies all properties except the textures, after the renderer's shared material has changed.</summary>
    internal void ApplyProperties() => SetFromClone(Clone());

    protected override void OnDestroyed()
    {
        if (renderer is not null) PlasticMaterialManager.RemoveMaterial(this);
    }

    void SetTexture(ref Texture? field, Texture? texture)
    {
        // Shared materials are registered by their textures, so the component is unregistered and then registered again with the new
        // textures.
        bool isRegistered = IsCreated && renderer is not null;
        if (isRegistered) PlasticMaterialManager.RemoveMaterial(this);
        field = texture;
        if (isRegistered) PlasticMaterialManager.AddMaterial(this);
    }

    void SetProperty(ref float field, PropertyId id, float value)
    {
        field = value;
        SetProperty(id, value);
    }

    void SetProperty(ref Vector2 field, PropertyId id, Vector2 value)
    {
        field = value;
        SetProperty(id, value);
    }

    void SetProperty(ref RgbaColour field, PropertyId id, RgbaColour value)
    {
        field = value;
        SetProperty(id, value);
    }

    void SetProperty(PropertyId id, float value)
    {
        if (IsReady) renderer.Properties.SetIfChanged(id, value, FloatTolerance);
    }

    void SetProperty(PropertyId id, Vector2 value) => SetProperty(id, new Vector4(value, 0, 0));

    void SetProperty(PropertyId id, Vector4 value)
    {
        if (IsReady) renderer.Properties.SetIfChanged(id, value);
    }
}
