using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>
/// A point of the vine for one dancer. It goes along when the vine bounces, and makes it bounce when somebody comes or leaves.
/// </summary>
sealed class VineAttachPoint : AttachPoint
{
    public VineRenderer vineRenderer = null!;

    /// <summary>Where each kind of dancer hangs, counted from here. Others are at the point itself.</summary>
    public Dictionary<CongaAnimalID, Transform> hangTransforms = [];

    public Transform HangTransformFor(CongaAnimalID id) => hangTransforms.GetValueOrDefault(id, Transform);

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
