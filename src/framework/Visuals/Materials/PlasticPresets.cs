namespace Mobbi;

/// <summary>Property values of the plastic material presets. See <see cref="MaterialPreset"/>.</summary>
static class PlasticPresets
{
    public const float PlasticSmoothness = .7f;
    public const float PlasticSmoothness2 = .35f;
    public static readonly RgbaColour PlasticSpecularColor2 = new(1, 1, 1, Alpha: .078f);

    const float RubberSmoothness = .1f;
    static readonly RgbaColour rubberSpecularColor = new(.3f, .3f, .3f);

    // Size of a facial expression in the atlas, as a fraction of the texture.
    const float ExpressionSize = .25f;

    /// <summary>Applies a preset to a plastic material: sets the gloss and, for faces, the visible part of the decal.</summary>
    public static void Apply(MaterialPreset preset, KiroPlasticMaterial material)
    {
        switch (preset)
        {
            case MaterialPreset.None:
                break;

            case MaterialPreset.SatinRubber:
            case MaterialPreset.TottleArms:
                SetRubberGloss(material);
                break;

            case MaterialPreset.TottleFace:
                SetPlasticGloss(material);
                ShowFirstExpression(material);
                break;

            default:
                SetPlasticGloss(material);
                break;
        }
    }

    static void SetRubberGloss(KiroPlasticMaterial material)
    {
        material.Smoothness = RubberSmoothness;
        material.SpecularColor = rubberSpecularColor;
        material.SpecularColor2 = RgbaColour.Clear;
    }

    static void SetPlasticGloss(KiroPlasticMaterial material)
    {
        material.Smoothness = PlasticSmoothness;
        material.SpecularColor = RgbaColour.White;
        material.Smoothness2 = PlasticSmoothness2;
        material.SpecularColor2 = PlasticSpecularColor2;
    }

    // The decal of a face is an atlas of facial expressions, which starts at the upper left.
    static void ShowFirstExpression(KiroPlasticMaterial material)
    {
        material.DecalTiling = new(ExpressionSize);
        material.DecalOffset = new(0, 1 - ExpressionSize);
    }
}
