namespace Mobbi;

/// <summary>A brick of moulded plastic. Those of the same shape, colour and print look alike.</summary>
public class KiroPlasticBrick : FreeBuildKiroBrick
{
    protected KiroPlasticMaterial? kiroPlasticMaterial;

    public override void FindSimilarBlocks() =>
        FindSimilarBlocks(brick => brick is KiroPlasticBrick other && other.Shape == Shape && LooksLike(other));

    protected override void OnCreated()
    {
        base.OnCreated();
        kiroPlasticMaterial = this.GetBelow<KiroPlasticMaterial>(inactive: true);
    }

    Model? Shape => this.GetBelow<ModelRenderer>(inactive: true)?.Model;

    bool LooksLike(KiroPlasticBrick other)
    {
        if (kiroPlasticMaterial is not { } own || other.kiroPlasticMaterial is not { } its) return false;
        return Vector4.DistanceSquared(own.Color, its.Color) < 1e-10f && own.Decal == its.Decal;
    }
}
