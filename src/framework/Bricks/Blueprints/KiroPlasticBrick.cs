namespace Mobbi;

/// <summary>Moulded plastic brick. Interchangeable with bricks of the same shape, colour and print.</summary>
public class KiroPlasticBrick : FreeBuildKiroBrick
{
    // Squared tolerance for the comparison of two colours.
    const float SquaredColourTolerance = 1e-10f;

    protected KiroPlasticMaterial? kiroPlasticMaterial;

    Model? Shape => this.GetInChildren<ModelRenderer>(includeInactive: true)?.Model;

    protected override void OnCreated()
    {
        base.OnCreated();
        kiroPlasticMaterial = this.GetInChildren<KiroPlasticMaterial>(includeInactive: true);
    }

    public override void FindSimilarBlocks() =>
        FindSimilarBlocks(brick => brick is KiroPlasticBrick other && other.Shape == Shape && LooksLike(other));

    bool LooksLike(KiroPlasticBrick other)
    {
        if (kiroPlasticMaterial is not { } material || other.kiroPlasticMaterial is not { } otherMaterial) return false;
        bool hasSameColour = Vector4.DistanceSquared(material.Color, otherMaterial.Color) < SquaredColourTolerance;
        return hasSameColour && material.Decal == otherMaterial.Decal;
    }
}
