namespace Mobbi.AirplaneAdventures;

/// <summary>Component that scrolls the slats of a conveyor belt in an endless loop.</summary>
public sealed class BeltSlats : Component
{
    /// <summary>Distance between two slats of the conveyor belt, in the local space of the parent.</summary>
    public float slatSpacing = 1;

    /// <summary>Scrolls the slats of the conveyor belt along the x axis by a distance in world units.</summary>
    public void Scroll(float distance) => Transform.LocalPosition =
        Transform.LocalPosition with { X = (Transform.LocalPosition.X + distance / Transform.UnitScale).Wrapped(slatSpacing) };
}
