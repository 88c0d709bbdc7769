using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>
/// Attach point for a dancer on the vine. It moves with the vine, which bounces whenever a dancer is attached or detached.
/// </summary>
sealed class VineAttachPoint : AttachPoint
{
    public VineRenderer vineRenderer = null!;

    /// <summary>Hanging position for each species. Species without an entry hang at the attach point itself.</summary>
    public Dictionary<CongaAnimalID, Transform> hangTransforms = [];

    public Transform GetHangTransform(CongaAnimalID id) => hangTransforms.GetValueOrDefault(id, Transform);

    protected override void OnCreated()
    {
        base.OnCreated();
        OnItemAttached += Wobble;
        OnItemDetached += Wobble;
    }

    protected override void OnDestroyed()
    {
        OnItemAttached -= Wobble;
        OnItemDetached -= Wobble;
    }

    void Wobble(IAttachable item, AttachPoint point) => vineRenderer.InteractionPoint(Transform.Position);
}
