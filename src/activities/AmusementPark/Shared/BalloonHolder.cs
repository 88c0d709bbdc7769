namespace Mobbi.AmusementPark;

/// <summary>Lets a figure hold a balloon. Ignores taps, so that a prop in the other hand, such as food, can respond to them.</summary>
sealed class BalloonHolder : DefaultPropHolder
{
    public override bool IsIntendedForProp(IAttachable prop) => prop.TryGetComponent<Balloon>(out _);

    public override bool DidPerformTapReaction() => false;
}
