namespace Mobbi.Tottle;

/// <summary>Face of a human figure, made of plastic. Its renderer has a <see cref="KiroPlasticMaterial"/>.</summary>
public class TottleHumanFace : AbstractHumanFace
{
    KiroPlasticMaterial plasticMaterial = null!;

    protected override void OnStarted() => plasticMaterial = faceRenderer.Get<KiroPlasticMaterial>()
        ?? faceRenderer.Add<KiroPlasticMaterial>(static material => material.Preset = MaterialPreset.TottleFace);

    protected override void ShowExpression(Vector2 offset) => plasticMaterial.DecalOffset = offset;
}
