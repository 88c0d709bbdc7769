namespace Mobbi.AmusementPark;

/// <summary>
/// Component that lets a figure hold a balloon. It ignores taps, so that a prop in the other hand, for example food, can respond to them.
/// </summary>
sealed class BalloonHolder : DefaultPropHolder
{
    public override bool IsIntendedForProp(IAttachable prop) => prop.TryGetComponent<Balloon>(out _);

    public override bool DidPerformTapReaction() => false;
}
