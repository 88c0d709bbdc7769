namespace Mobbi.AmusementPark;

/// <summary>A balloon leaves the tap on whoever holds it to the other hand, such as one with something to eat.</summary>
sealed class BalloonHolder : DefaultPropHolder
{
    public override bool IsIntendedForProp(IAttachable prop) => prop.TryGetComponent<Balloon>(out _);

    public override bool DidPerformTapReaction() => false;
}
