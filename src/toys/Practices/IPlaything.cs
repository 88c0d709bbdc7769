using Mobbi.AttachPoints;

namespace Toybox.Toys.Practices;

/// <summary>Fixed toy in a playroom, such as a ride, on which a figure can play.</summary>
public interface IPlaything
{
    bool IsAvailable { get; }

    /// <summary>Point to which a figure is attached while it plays on the toy.</summary>
    AttachPoint AttachPoint { get; }

    void Play(WaitingFigure figure);
}
