namespace Mobbi.AmusementPark;

/// <summary>Holds a balloon. It does not react to taps, so that a prop in the other hand can, for example food.</summary>
sealed class BalloonHolder : DefaultPropHolder
{
    public override bool IsIntendedForProp(IAttachable prop) => prop.TryGetComponent<Balloon>(out _);

    public override bool DidPerformTapReaction() => false;
}
