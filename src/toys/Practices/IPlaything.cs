using Mobbi.AttachPoints;

namespace Toybox.Toys.Practices;

/// <summary>Ride or other object in a playroom on which a figure can play. It cannot be dragged.</summary>
public interface IPlaything
{
    bool IsAvailable { get; }

    /// <summary>Point to which a figure is attached while it plays on the plaything.</summary>
    AttachPoint AttachPoint { get; }

    void Play(WaitingFigure figure);
}
