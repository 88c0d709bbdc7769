namespace Mobbi;

/// <summary>Values of the presets for plastic materials. See <see cref="MaterialPreset"/>.</summary>
static class PlasticPresets
{
    public const float PlasticSmoothness = .7f;
    public const float PlasticSmoothness2 = .35f;
    public static readonly RgbaColour PlasticSpecularColor2 = new(1, 1, 1, Alpha: .078f);

    const float RubberSmoothness = .1f;
    static readonly RgbaColour rubberSpecularColor = new(.3f, .3f, .3f);

    // Size of a facial expression in the atlas, as a fraction of the texture.
    const float ExpressionSize = .25f;

    /// <summary>Sets the gloss and, for faces, the visible part of the decal.</summary>
    public static void Apply(MaterialPreset preset, KiroPlasticMaterial plastic)
    {
        switch (preset)
        {
            case MaterialPreset.None:
                break;

            case MaterialPreset.SatinRubber:
            case MaterialPreset.TottleArms:
                SetRubberGloss(plastic);
                break;

            case MaterialPreset.TottleFace:
                SetPlasticGloss(plastic);
                ShowFirstExpression(plastic);
                break;

            default:
                SetPlasticGloss(plastic);
                break;
        }
    }

    static void SetRubberGloss(KiroPlasticMaterial plastic)
    {
        plastic.Smoothness = RubberSmoothness;
        plastic.SpecularColor = rubberSpecularColor;
        plastic.SpecularColor2 = RgbaColour.Clear;
    }

    static void SetPlasticGloss(KiroPlasticMaterial plastic)
    {
        plastic.Smoothness = PlasticSmoothness;
        plastic.SpecularColor = RgbaColour.White;
        plastic.Smoothness2 = PlasticSmoothness2;
        plastic.SpecularColor2 = PlasticSpecularColor2;
    }

    // The decal of a face is an atlas of facial expressions, which starts at the upper left.
    static void ShowFirstExpression(KiroPlasticMaterial plastic)
    {
        plastic.DecalTiling = new(ExpressionSize);
        plastic.DecalOffset = new(0, 1 - ExpressionSize);
    }
}
