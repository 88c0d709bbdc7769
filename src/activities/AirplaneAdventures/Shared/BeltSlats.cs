namespace Mobbi.AirplaneAdventures;

/// <summary>Slats of a conveyor belt, which scroll in an endless loop.</summary>
public sealed class BeltSlats : Component
{
    /// <summary>Spacing between the slats, in the parent's local space.</summary>
    public float slatSpacing = 1;

    /// <summary>Scrolls the slats of the conveyor belt along the x axis by a distance in world units.</summary>
    public void Scroll(float distance) => Transform.LocalPosition =
        Transform.LocalPosition with { X = (Transform.LocalPosition.X + distance / Transform.UnitScale).Wrapped(slatSpacing) };
}
