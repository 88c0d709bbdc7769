namespace Mobbi.AmusementPark;

/// <summary>
/// Component that holds a balloon. Does not respond to taps, so that a prop in the other hand, for example food, can do so.
/// </summary>
sealed class BalloonHolder : DefaultPropHolder
{
    public override bool IsIntendedForProp(IAttachable prop) => prop.TryGetComponent<Balloon>(out _);

    public override bool DidPerformTapReaction() => false;
}
