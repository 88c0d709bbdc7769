namespace Mobbi;

/// <summary>
/// Applies a plastic material to a renderer, and controls its colour, decal and gloss. Components with the same textures share a <see
/// cref="ShaderMaterial"/>, so that they are drawn in one batch. All other properties are set on the renderer.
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

    /// <summary>Renderer to which the plastic material is applied. Defaults to the one on the same object.</summary>
    public Renderer renderer = null!;

    RgbaColour? color;

    /// <summary>Colour of the plastic surface. By default, the colour of the model.</summary>
    public RgbaColour Color
    {
        get => color ?? RgbaColour.White;
        set
        {
            color = value;
            SetProperty(Surface.Colour, value);
        }
    }

    /// <summary>Decal texture that is printed on the plastic surface, or null.</summary>
    public Texture? Decal
    {
        get;
        set => SetTexture(ref field, value);
    }

    /// <summary>Texture tiling of the decal: the size of the visible part, as a fraction of the texture.</summary>
    public Vector2 DecalTiling
    {
        get;
        set => SetProperty(ref field, Surface.DecalScale, value);
    } = Vector2.One;

    /// <summary>Texture offset of the decal: the lower left corner of the visible part, as a fraction of the texture.</summary>
    public Vector2 DecalOffset
    {
        get;
        set => SetProperty(ref field, Surface.DecalOffset, value);
    }

    public RgbaColour SpecularColor
    {
        get;
        set => SetProperty(ref field, Surface.SpecularColour, value);
    } = RgbaColour.White;

    public float Smoothness
    {
        get;
        set => SetProperty(ref field, Surface.Smoothness, value);
    } = PlasticPresets.PlasticSmoothness;

    public float Width
    {
        get;
        set => SetProperty(ref field, widthId, value);
    } = 1;

    public RgbaColour SpecularColor2
    {
        get;
        set => SetProperty(ref field, Surface.SheenColour, value);
    } = PlasticPresets.PlasticSpecularColor2;

    public float Smoothness2
    {
        get;
        set => SetProperty(ref field, smoothness2Id, value);
    } = PlasticPresets.PlasticSmoothness2;

    public float Width2
    {
        get;
        set => SetProperty(ref field, width2Id, value);
    } = 10;

    public Vector3 SpecularLight2Direction
    {
        get;
        set
        {
            field = value;
            SetProperty(specLight2DirId, new Vector4(value, 0));
        }
    } = new(0, .66f, .28f);

    public Texture? BumpMap
    {
        get;
        set => SetTexture(ref field, value);
    }

    public float BumpAmount
    {
        get;
        set => SetProperty(ref field, bumpAmountId, value);
    } = 1;

    public Texture? ShadowMap
    {
        get;
        set => SetTexture(ref field, value);
    }

    public float BakeMultiplier
    {
        get;
        set => SetProperty(ref field, bakeMultiplierId, value);
    } = .33f;

    public float ShadingDepth
    {
        get;
        set => SetProperty(ref field, shadingDepthId, value);
    } = .7f;

    /// <summary>
    /// Preset for the gloss of the plastic. When the component is created, the preset overrides properties that were set individually.
    /// </summary>
    public MaterialPreset Preset
    {
        get;
        set
        {
            field = value;
            if (IsReady) HandlePresetChanged();
        }
    } = MaterialPreset.ShinyPlasticRound;

    internal PlasticTextures Textures => new(Decal, BumpMap, ShadowMap);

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

    void HandlePresetChanged() => PlasticPresets.Apply(Preset, this);

    /// <summary>Assigns a material directly, without registering it in the <see cref="PlasticMaterialManager"/>.</summary>
    public void SetSharedMaterial(ShaderMaterial? material) => renderer.SharedMaterial = material;

    /// <summary>Returns a copy of all properties of the plastic material except its textures.</summary>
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

    /// <summary>Applies a copy of the plastic material's properties that was created by <see cref="Clone"/>.</summary>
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

    /// <summary>
    /// Applies all properties except the textures to the renderer again. Called when the renderer has got another shared material.
    /// </summary>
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
