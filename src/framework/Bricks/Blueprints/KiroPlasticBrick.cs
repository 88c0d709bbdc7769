namespace Mobbi;

/// <summary>Brick of moulded plastic. Bricks with the same shape, colour and print are interchangeable.</summary>
public class KiroPlasticBrick : FreeBuildKiroBrick
{
    protected KiroPlasticMaterial? kiroPlasticMaterial;

    protected override void OnCreated()
    {
        base.OnCreated();
        kiroPlasticMaterial = this.GetInChildren<KiroPlasticMaterial>(includeInactive: true);
    }

    public override void FindSimilarBlocks() =>
        FindSimilarBlocks(brick => brick is KiroPlasticBrick other && other.Shape == Shape && LooksLike(other));

    Model? Shape => this.GetInChildren<ModelRenderer>(includeInactive: true)?.Model;

    bool LooksLike(KiroPlasticBrick other)
    {
        if (kiroPlasticMaterial is not { } material || other.kiroPlasticMaterial is not { } otherMaterial) return false;
        return Vector4.DistanceSquared(material.Color, otherMaterial.Color) < 1e-10f && material.Decal == otherMaterial.Decal;
    }
}
